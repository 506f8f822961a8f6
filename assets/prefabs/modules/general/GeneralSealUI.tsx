/*
 * Lays out a page of seals in two rows, with three buttons in the last place of the second row and
 * a panel of sums that starts hidden. Sizes come from slotPlaces, so the grid, the page and the
 * buttons move together when those values change. The controller gets prefabs for the cells and
 * for the rows of either column of sums.
 */
import { BlockInput, Layout } from '@/engine';
import { GeneralSealUI } from '@/modules/general/seal/GeneralSealUI';
import { CORNER, PAGE, SLOT, SLOTS_IN_ROW } from '@/modules/general/seal/slotPlaces';
import {
  CloseButton,
  GoldButton,
  GreenButton,
  Panel,
  PictureFrame,
  RedButton,
  Title,
} from '@/theme';
import leftRow from './seal/GeneralSealEffectLeftItem';
import rightRow from './seal/GeneralSealEffectRightItem';
import cell from './seal/GeneralSealItem';

/** Place of the buttons, which is that of a tenth seal. */
const BUTTONS = {
  x: CORNER.left + (SLOTS_IN_ROW - 0.5) * SLOT.width - PAGE.width / 2,
  y: PAGE.height / 2 - CORNER.top - 1.5 * SLOT.height,
};

/**
 * A column without height, anchored at its top, so rows added to it push its lower edge down from
 * 160. At -121 and 121 the two columns of 230 leave 12 units between them.
 */
const Sums = ({ name, x }: { name: string; x: number }) => (
  <node name={name} size={[230, 0]} anchor={[0.5, 1]} x={x} y={160}>
    <Layout type="vertical" fits />
  </node>
);

/**
 * The button btnAttrs and the panel's close button both call onAttrs, so one handler serves for
 * opening and closing. BlockInput keeps touches on the panel from reaching the seals beneath.
 */
export default (
  <node name="GeneralSealUI" size={[PAGE.width, PAGE.height]}>
    <GeneralSealUI _cellPrefab={cell} _leftRowPrefab={leftRow} _rightRowPrefab={rightRow} />
    <PictureFrame picture="ui/scenes/seals/table" size={[PAGE.width + 16, PAGE.height + 16]} />
    <node name="node0">
      <node name="layout" size={[SLOTS_IN_ROW * SLOT.width, 2 * SLOT.height]}>
        <Layout type="rows" />
      </node>
      <GreenButton
        name="btnAttrs"
        text="#4194#"
        size={[200, 58]}
        x={BUTTONS.x}
        y={BUTTONS.y + 84}
        click="onAttrs"
      />
      <RedButton
        name="btnStrong"
        text="#1362#"
        size={[200, 58]}
        x={BUTTONS.x}
        y={BUTTONS.y + 10}
        click="onStrong"
      />
      <GoldButton
        name="btnOnkey"
        text="#4193#"
        size={[216, 74]}
        x={BUTTONS.x}
        y={BUTTONS.y - 76}
        click="onOneKey"
      />
    </node>
    <Panel name="nodeAttrs" size={[520, 500]} x={118} active={false}>
      <BlockInput />
      <Title name="title" text="#4194#" size={32} y={216} />
      <CloseButton x={246} y={236} click="onAttrs" />
      <Sums name="leftLayout" x={-121} />
      <Sums name="rightLayout" x={121} />
    </Panel>
  </node>
);
