/*
 * Lays out the detail panel of one piece of equipment: a head with icon and name, five sections of
 * value rows, and the buttons. Rows are built from small helpers and named by index, and
 * GeneralEquipDetailPanel receives the matching paths as arrays. Sections and panel start with
 * height 0 and take their height from their layouts.
 */
import { Button, Label, Layout, type PrefabContent, Sprite } from '@/engine';
import { BindPlate } from '@/modules/general/equipment/BindPlate';
import { DetailRow } from '@/modules/general/equipment/DetailRow';
import { GeneralEquipDetailPanel } from '@/modules/general/equipment/GeneralEquipDetailPanel';
import {
  EmptyCell,
  GoldButton,
  GreenButton,
  INK,
  Note,
  Part,
  RedButton,
  Seal,
  Stripe,
  Text,
} from '@/theme';

/**
 * Width of the content; the 400 wide panel leaves 356 inside its padding of 22.
 */
const WIDTH = 352;
/**
 * Left edge of the captions, ten units inside the row: 10 - 176 = -166.
 */
const LEFT = 10 - WIDTH / 2;
/**
 * Default row height. The stripe is 2 lower than its row, which leaves a thin gap between
 * neighbours.
 */
const ROW = 30;
/**
 * Default left edge of a value, 104 right of where the caption starts.
 */
const VALUE = -62;
/**
 * Tint of the upward triangle. The picture itself points down, so `spUp` is flipped with a y scale
 * of -1, while `spDown` is used as it is.
 */
const GAIN = 0x11cf6f;
const LOSS = 0xe73f5e;

/**
 * One row for each caption, in this order. The paths take their count from this array too, so a
 * caption added here brings both a row and its path.
 */
const ATTRIBUTES = ['#20074#', '#20075#', '#20076#', '#20077#', '#20078#'];
/**
 * Slots count from 0 in node names and paths, but the click argument is slot + 1, so slot 0 calls
 * `onStamp:1`.
 */
const STAMPS = [0, 1, 2];
/**
 * Captions by slot index; keep it as long as STAMPS, or a row loses its text.
 */
const STAMP_KINDS = ['攻', '防', '兵'];

/**
 * rowsOf('nodeFlagAttr', 2) gives `nodeFlagAttr/nodeAttr0` and `nodeFlagAttr/nodeAttr1`. These
 * must match the names set by Section and Row; as plain strings they are not checked by the
 * compiler. The counts for refine and flag rows are written by hand, so change them together with
 * the rows.
 */
const rowsOf = (section: string, count: number) =>
  Array.from({ length: count }, (_, index) => `${section}/nodeAttr${index}`);

/**
 * The name is the first part of the row paths. Height starts at 0, and the vertical layout fits it
 * to the rows.
 */
const Section = ({ name, children }: { name: string; children: PrefabContent }) => (
  <node name={name} size={[WIDTH, 0]}>
    <Layout type="vertical" fits />
    {children}
  </node>
);

interface RowProps {
  /**
   * Unique within its section; it is the number in `nodeAttr0`, `nodeAttr1` and so on.
   */
  index: number;
  /**
   * Without a caption the row gets an empty `lblTag` to be filled later, as in `nodeFlagAddVal`.
   * That label may reach from -166 to 4, which is why those rows start their value at 20.
   */
  caption?: string;
  /**
   * Stamp rows use 46 to hold a cell of 42.
   */
  height?: number;
  /** Left edge of the value. */
  value?: number;
  /**
   * Placed between caption and value. In stamp rows the cell at x -68 ends at -47, so the value
   * moves from -62 to -38 to clear it.
   */
  children?: PrefabContent;
}

/** A value of the item: with its name, or with room for one. */
const Row = ({ index, caption, height = ROW, value = VALUE, children }: RowProps) => (
  <node name={`nodeAttr${index}`} size={[WIDTH, height]}>
    <DetailRow />
    <Stripe size={[WIDTH, height - 2]} />
    {caption === undefined ? (
      <Note name="lblTag" size={20} width={170} shrink align="left" x={LEFT} />
    ) : (
      <Note text={caption} size={20} align="left" x={LEFT} />
    )}
    {children}
    <Text name="lblVal1" size={20} align="left" x={value} />
  </node>
);

/** Difference from the compared item. */
const Difference = () => (
  <node name="lblVal2" anchor={[1, 0.5]} x={WIDTH / 2 - 30}>
    <Label fontSize={20} lineHeight={28} />
    <Part part="ui/kit/triangle" name="spUp" scale={[1, -1]} x={14} color={GAIN} active={false} />
    <Part part="ui/kit/triangle" name="spDown" x={14} color={LOSS} active={false} />
  </node>
);

/**
 * `nodeOptBtns` starts inactive, and `btnMore` starts with its closed arrow showing. Two of the
 * 160 wide buttons with their gap of 16 take 336, which fits the content width. `btnIntensify` and
 * `btnIntensifyFlag` share the handler `onIntensify`.
 */
export default (
  <Part part="ui/kit/panelPlain" name="GeneralEquipDetailPanel" size={[400, 0]}>
    <Layout type="vertical" fits padding={22} spacing={10} />
    <GeneralEquipDetailPanel
      _attrRows={rowsOf('nodeEquipAttr', ATTRIBUTES.length)}
      _refineRows={rowsOf('nodeEquipRefine', 2)}
      _stampRows={rowsOf('nodeEquipStamp', STAMPS.length)}
      _stampIcons={STAMPS.map((slot) => `nodeEquipStamp/nodeAttr${slot}/spStamp${slot}/icon`)}
      _stampLocks={STAMPS.map((slot) => `nodeEquipStamp/nodeAttr${slot}/spStampLock${slot}`)}
      _flagRows={rowsOf('nodeFlagAttr', 2)}
      _flagAddRows={rowsOf('nodeFlagAddVal', 3)}
    />

    <node name="nodeEquipItem" size={[WIDTH, 96]}>
      <Part part="ui/kit/cells/1" name="spQuality" size={[88, 88]} x={-130} />
      <node name="spIcon" size={[78, 78]} x={-130}>
        <Sprite sizing="custom" />
      </node>
      <Seal name="spWorn" text="穿" size={[28, 28]} x={-98} y={32} active={false} />
      <Text name="lblName" size={24} width={180} shrink align="left" x={-74} y={30} />
      <Note text="#20072#" size={20} align="left" x={-74} />
      <Text name="lblLv" size={20} color={INK.gold} align="left" x={-26} />
      <Note name="lblLimit" size={20} align="left" x={-74} y={-30} />
      <BindPlate name="lockNode" x={118} y={-26} active={false} />
      <GreenButton
        small
        name="btnShare"
        text="分享"
        size={[72, 40]}
        x={140}
        y={28}
        click="onShare"
      />
    </node>

    <Section name="nodeEquipAttr">
      {ATTRIBUTES.map((caption, index) => (
        <Row index={index} caption={caption}>
          <Difference />
        </Row>
      ))}
    </Section>
    <Section name="nodeEquipRefine">
      <Row index={0} caption="#20084#" />
      <Row index={1} caption="#20084#" />
    </Section>
    <Section name="nodeEquipStamp">
      {STAMPS.map((slot) => (
        <Row index={slot} caption="#20085#" height={46} value={-38}>
          <Note text={STAMP_KINDS[slot]} size={20} align="left" x={LEFT + 48} />
          <node name={`spStamp${slot}`} x={-68}>
            <EmptyCell size={42} />
            <node name="icon" size={[38, 38]}>
              <Sprite sizing="custom" />
              <Button click={`onStamp:${slot + 1}`} />
            </node>
          </node>
          <Part
            part="ui/kit/padlock"
            name={`spStampLock${slot}`}
            size={[17, 20]}
            x={-68}
            opacity={120}
          />
          <Difference />
        </Row>
      ))}
    </Section>
    <Section name="nodeFlagAttr">
      <Row index={0} caption="#20079#" />
      <Row index={1} caption="#20080#" />
    </Section>
    <Section name="nodeFlagAddVal">
      {[0, 1, 2].map((index) => (
        <Row index={index} value={20} />
      ))}
    </Section>

    <node name="nodeBtns" size={[0, 54]}>
      <Layout type="horizontal" fits spacingX={16} />
      <GreenButton name="btnUnEquip" text="#20089#" size={[160, 54]} click="onUnEquip" />
      <GoldButton name="btnEquip" text="#20088#" size={[160, 54]} click="onEquip" />
      <RedButton name="btnIntensifyFlag" text="#20086#" size={[160, 54]} click="onIntensify" />
      <GreenButton name="btnMore" text="#20087#" size={[160, 54]} click="onMore">
        <Part part="ui/kit/triangle" name="spArrowOpen" x={58} scale={[1, -1]} active={false} />
        <Part part="ui/kit/triangle" name="spArrowClose" x={58} />
      </GreenButton>
    </node>
    <node name="nodeOptBtns" size={[0, 46]} active={false}>
      <Layout type="horizontal" fits spacingX={10} />
      <RedButton small name="btnIntensify" text="#20086#" click="onIntensify" />
      <GreenButton small name="btnCast" text="#20090#" click="onCast" />
      <GreenButton small name="btnRefine" text="精炼" click="onRefine" />
    </node>
  </Part>
);
