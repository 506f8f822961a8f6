/*
 * Builds the page for solo weapons in three parts: the cupboard at the left, the slots on the
 * trigrams in the middle, and the details of a weapon at the right. Two sets of slots, worn and
 * composed, share the same centre, and the tabs above them pick between the two. The page, the
 * slots and the details each have a component of their own, which gets node paths or finds its
 * nodes by name. Dragging on the root and CarriedHead at the end serve to carry weapons between
 * the parts.
 */
import { onPage } from '@/core/common/onPage';
import { TableView } from '@/core/common/TableView';
import { Picture, Sprite } from '@/engine';
import { CUPBOARD, TRIGRAMS } from '@/modules/equipment/flag/hallPlaces';
import { EquipmentComposeItem } from '@/modules/equipment/solo/EquipmentComposeItem';
import { EquipmentSoloWeaponUI } from '@/modules/equipment/solo/EquipmentSoloWeaponUI';
import { SoloSlots } from '@/modules/equipment/solo/SoloSlots';
import { SoloWeaponInfo } from '@/modules/equipment/solo/SoloWeaponInfo';
import { CarriedHead } from '@/modules/formation/CarriedHead';
import { Dragging } from '@/modules/formation/Dragging';
import { BindPlate } from '@/modules/general/equipment/BindPlate';
import {
  GoldButton,
  GreenButton,
  Heading,
  ListArea,
  Note,
  Part,
  RedButton,
  Rich,
  Stripe,
  TopTabs,
  Value,
} from '@/theme';
import { Pulse } from '@/theme/Pulse';
import shelf from './solo/solo_weapon_shelf';

/**
 * The cupboard's rectangle is shared with other code through hallPlaces, so the list follows it.
 * Its left and top are edges, while nodes are placed by their middle; hence the added halves of
 * width and height below.
 */
const { left, top, width, height } = CUPBOARD;
/**
 * Page heights run downwards, so this line lies 38 pixels below the lower edge of the cupboard.
 * The free room, the count and the collecting button stand on it.
 */
const DRAWER = top + height + 38;
/**
 * Height of the action buttons under the trigrams.
 */
const FOOT = 656;
/**
 * Side of a slot. The lower worn slots are 164 apart, which leaves 58 between them; the glows are
 * wider than a slot and spill into that gap.
 */
const SLOT = 106;
/** Slots by their distance from the middle of the trigrams. */
const WORN = [
  { x: 0, y: 88 },
  { x: -82, y: -48 },
  { x: 82, y: -48 },
];
/**
 * Two slots on one line, at equal distances from the middle, with the text above them and the
 * compose button below.
 */
const COMPOSED = [
  { x: -88, y: 0 },
  { x: 88, y: 0 },
];
/**
 * Used for both the panel and nodeInfo, to keep them in step. They are separate nodes, so the
 * details can be hidden while the empty board and its heading remain.
 */
const BOARD = { x: 1103, y: 416, size: [306, 588] } as const;
/**
 * Titles of the detail rows. The index makes the node name and the path given to SoloWeaponInfo,
 * so the first value is nodeAttr0/lbVal. Rows step down by 42 from y -20, and the fourth stands at
 * -146, above the sell button at -242.
 */
const ROWS = ['#solo.name#', '#solo.level#', '#48#', '#solo.next#'];

/** A place for a weapon, on the trigrams. */
const Slot = ({ index, x, y }: { index: number; x: number; y: number }) => (
  <Part part="ui/kit/rounds/dark" name={`node${index}`} size={[SLOT, SLOT]} x={x} y={y}>
    <EquipmentComposeItem />
    <node name="offered" size={[190, 190]} active={false}>
      <Picture sizing="custom" path="ui/scenes/smithy/glow" />
      <Pulse />
    </node>
    <node name="spSelected" size={[170, 170]} active={false}>
      <Picture sizing="custom" path="ui/scenes/smithy/glow" />
    </node>
    <Part part="ui/kit/plusDisc" name="empty" size={[34, 34]} opacity={150} />
    <node name="sp" size={[90, 90]}>
      <Sprite sizing="custom" />
    </node>
  </Part>
);

/**
 * listNode and midNode have no offset of their own, so page places hold for their children; moving
 * either would shift its whole part. Slot numbers start again from 0 in node0 and node1, and a
 * slot is unique only together with its parent. At the foot, btnUse, btnUnEquip and btnPutIn share
 * the left place, and btnOneKey and btnTakeOut the right one, so at most one of each group may be
 * visible. Use and put in both call onPut; take off and take out both call onTake. CarriedHead
 * comes last, to be drawn above the rest.
 */
export default (
  <node name="EquipmentSoloWeaponUI" size={[1224, 568]}>
    <EquipmentSoloWeaponUI />
    <Dragging />
    <node size={[1600, 900]} {...onPage(640, 360)}>
      <Picture sizing="custom" path="ui/scenes/armoury/duel" />
    </node>
    <node name="listNode">
      <ListArea
        name="svList"
        size={[width, height]}
        {...onPage(left + width / 2, top + height / 2)}
      >
        <TableView cell={shelf} />
      </ListArea>
      <Note
        name="none"
        text="#solo.none#"
        size={22}
        width={300}
        lineHeight={34}
        {...onPage(left + width / 2, 360)}
      />
      <Note text="#solo.room#" align="left" outline={3} {...onPage(left + 16, DRAWER)} />
      <Value name="count" size={22} align="left" outline={3} {...onPage(left + 74, DRAWER)} />
      <GreenButton
        small
        name="btnGet"
        text="#dialog.achievement.oneKeyGet#"
        size={[140, 46]}
        click="_getClickEvent"
        {...onPage(left + width - 80, DRAWER)}
      />
    </node>
    <node name="midNode">
      <SoloSlots
        _wornSlots={WORN.map((_, index) => `node0/node${index}`)}
        _compSlots={COMPOSED.map((_, index) => `node1/node${index}`)}
      />
      <TopTabs
        name="panels"
        texts={['#solo.worn#', '#solo.compose#']}
        check="onPanel"
        {...onPage(TRIGRAMS.x - 65, 156)}
      />
      <node name="node0" {...onPage(TRIGRAMS.x, TRIGRAMS.y)}>
        {WORN.map((place, index) => (
          <Slot index={index} {...place} />
        ))}
      </node>
      <node name="node1" {...onPage(TRIGRAMS.x, TRIGRAMS.y)}>
        {COMPOSED.map((place, index) => (
          <Slot index={index} {...place} />
        ))}
        <Rich name="comLb" size={22} y={110} />
        <GoldButton
          name="btnCompose"
          text="#equip.flag.compose#"
          size={[150, 58]}
          y={-118}
          click="onCompose"
        />
      </node>
      <GoldButton
        name="btnUse"
        text="#eq.use#"
        size={[180, 60]}
        click="onPut"
        {...onPage(TRIGRAMS.x - 104, FOOT)}
      />
      <RedButton
        name="btnUnEquip"
        text="#eq.uneqitem#"
        size={[180, 60]}
        click="onTake"
        {...onPage(TRIGRAMS.x - 104, FOOT)}
      />
      <GreenButton
        name="btnOneKey"
        text="#solo.oneKey#"
        size={[180, 60]}
        click="onOneKey"
        {...onPage(TRIGRAMS.x + 104, FOOT)}
      />
      <GoldButton
        name="btnPutIn"
        text="#solo.putIn#"
        size={[180, 60]}
        click="onPut"
        {...onPage(TRIGRAMS.x - 104, FOOT)}
      />
      <GreenButton
        name="btnTakeOut"
        text="#solo.takeOut#"
        size={[180, 60]}
        click="onTake"
        {...onPage(TRIGRAMS.x + 104, FOOT)}
      />
    </node>
    <Part part="ui/kit/panelPlain" size={[...BOARD.size]} {...onPage(BOARD.x, BOARD.y)}>
      <Heading text="#store.about#" width={278} y={264} />
    </Part>
    <node name="nodeInfo" {...onPage(BOARD.x, BOARD.y)}>
      <SoloWeaponInfo _rows={ROWS.map((_, index) => `nodeAttr${index}/lbVal`)} />
      <node size={[270, 270]} y={120} opacity={150}>
        <Picture sizing="custom" path="ui/scenes/smithy/glow" />
      </node>
      <node name="spIcon" size={[220, 220]} y={122}>
        <Sprite sizing="custom" />
      </node>
      {ROWS.map((title, index) => (
        <node name={`nodeAttr${index}`} y={-20 - index * 42}>
          <Stripe size={[278, 36]} />
          <Note text={title} align="left" x={-128} />
          <Rich name="lbVal" size={21} align="right" x={130} />
        </node>
      ))}
      <BindPlate name="btnLock" x={86} y={224} />
      <RedButton
        name="btnSell"
        small
        text="#128#"
        size={[150, 52]}
        y={-242}
        click="_sellClickEvent"
      />
    </node>
    <CarriedHead />
  </node>
);
