/*
 * Builds the page of flags: a scrolling table of racks, a line of counts and buttons under it, and
 * a board with the facts of a flag. Positions come from `RACK` and `SHOWN` in `hallPlaces` and are
 * turned into node offsets by `onPage`, so the controls follow when those places move. Page y
 * grows downwards, while a node's own y grows upwards.
 */
import { onPage } from '@/core/common/onPage';
import { TableView } from '@/core/common/TableView';
import { Picture } from '@/engine';
import { EquipmentFlagUI } from '@/modules/equipment/flag/EquipmentFlagUI';
import { FlagFacts } from '@/modules/equipment/flag/FlagFacts';
import { RACK, SHOWN } from '@/modules/equipment/flag/hallPlaces';
import { Chip, GoldButton, GreenButton, ListArea, Note, Part, RedButton, Value } from '@/theme';
import rack from './flag/flag_rack';

const { left, top, width, height } = RACK;
/**
 * Page height of the line of controls, 38 below the lower edge of the rack area. The offsets from
 * `left` keep the three buttons 154 apart, which leaves 14 between buttons of 140.
 */
const DRAWER = top + height + 38;
/** The board below the gate. */
const BOARD = { x: SHOWN.x, y: 538, size: [408, 340] } as const;

/**
 * `none` and `nodeInfo` share the board's middle and are alternatives: the hint for no flag, or
 * the facts of one. The foot's y is `BOARD.y - SHOWN.y` because `nodeInfo` sits at the board: with
 * the shown place at page y 300, the offset would be 538 - 300 = 238 upwards. Moving the board
 * thus leaves the flag where it was on the page.
 */
export default (
  <node name="equipment_flag_ui" size={[1224, 568]}>
    <EquipmentFlagUI />
    <node size={[1600, 900]} {...onPage(640, 360)}>
      <Picture sizing="custom" path="ui/scenes/armoury/flags" />
    </node>
    <node name="nodeList">
      <ListArea
        name="svList"
        size={[width, height]}
        {...onPage(left + width / 2, top + height / 2)}
      >
        <TableView cell={rack} />
      </ListArea>
      <Note text="#equip.flag.room#" align="left" outline={3} {...onPage(left + 16, DRAWER)} />
      <Value name="count" size={22} align="left" outline={3} {...onPage(left + 74, DRAWER)} />
      <Chip name="cloth" size={[144, 36]} {...onPage(left + 240, DRAWER)}>
        <node size={[34, 34]} x={-54}>
          <Picture sizing="custom" path="images/common/icon/res_38" />
        </node>
        <Value name="value" width={92} shrink x={16} />
      </Chip>
      <GreenButton
        small
        name="btnGet"
        text="#132#"
        size={[140, 46]}
        click="_getEquipmentEvent"
        {...onPage(left + 400, DRAWER)}
      />
      <GreenButton
        small
        name="btnEquip"
        text="#1543#"
        size={[140, 46]}
        click="_equipClickEvent"
        {...onPage(left + 554, DRAWER)}
      />
      <GoldButton
        small
        name="btnCompose"
        text="#equip.flag.compose#"
        size={[140, 46]}
        click="_composeClickEvent"
        {...onPage(left + 708, DRAWER)}
      />
    </node>
    <Part part="ui/kit/panelPlain" size={[...BOARD.size]} {...onPage(BOARD.x, BOARD.y)} />
    <Note
      name="none"
      text="#equip.flag.none#"
      size={22}
      width={340}
      lineHeight={34}
      {...onPage(BOARD.x, BOARD.y)}
    />
    <node name="nodeInfo" {...onPage(BOARD.x, BOARD.y)}>
      <FlagFacts width={372} top={134} foot={{ x: 0, y: BOARD.y - SHOWN.y }} size={208} />
    </node>
    <RedButton
      name="btnSell"
      small
      text="#128#"
      size={[130, 48]}
      click="_sellClickEvent"
      {...onPage(BOARD.x, 676)}
    />
  </node>
);
