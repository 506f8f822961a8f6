/*
 * Lays out the page of a sea channel: the ships in the middle, their list with two action buttons
 * on the left, the log on the right and the two times in a bar on top. The view component receives
 * the ship and log line prefabs as properties, while the ship rows go straight to the list as its
 * item renderer. Row sizes come from the row's own file, so the list's spacing follows a change
 * there. Buttons name their handlers by string, so a renamed handler must be changed here too.
 */
import { List } from '@/core/common/List';
import { onPage } from '@/core/common/onPage';
import { TradePlace } from '@/core/common/TradePlace';
import { ScrollView } from '@/engine';
import { SeaTradeChannelView } from '@/modules/sea_trade/SeaTradeChannelView';
import {
  GreenButton,
  Heading,
  ListArea,
  Note,
  Part,
  Plate,
  RedButton,
  ScrollArea,
  Tooltip,
  Value,
} from '@/theme';
import log from './log_item';
import ship from './sea_trade_ship';
import item, { SHIP_ROW } from './ship_item';

/**
 * Middle of the left panel in page coordinates. Panel, list, buttons and counters take their x
 * from it, so the column moves sideways as one; the y values of the list, buttons and counters are
 * separate and must be moved by hand.
 */
const LIST = { x: 159, y: 416 } as const;

/** Remaining number of an action today, below its button. */
const Left = ({ name, x }: { name: string; x: number }) => (
  <>
    <Note text="#seatrade.left#" align="right" {...onPage(LIST.x + x + 6, 667)} />
    <Value name={name} align="left" {...onPage(LIST.x + x + 14, 667)} />
  </>
);

/**
 * The list shows five whole rows: 5 * 72 plus 4 gaps of 6 make 384 of its height of 392. The
 * counters repeat the -66 and 66 of the buttons, so for -66 the button is centred at 93, the
 * caption ends at 99 and the number starts at 107.
 */
export default (
  <TradePlace name="sea_channel_ui" scene="ui/scenes/sea_trade/channel">
    <SeaTradeChannelView _ship={ship} _logItem={log} />
    <node name="right_box">
      <node name="ship_list" {...onPage(818, 312)} />
      <Tooltip size={[264, 142]} {...onPage(1138, 638)} />
      <Note name="log_hint" text="#seatrade.log.hint#" {...onPage(1138, 638)} />
      <ScrollArea name="log_list" size={[250, 122]} spacing={4} {...onPage(1138, 638)} />
    </node>
    <Plate name="status" size={[462, 42]} {...onPage(818, 92)}>
      <Note text="#seatrade.time.voyage#" align="left" x={-210} />
      <Value name="end_time" text="--" size={22} align="left" x={-120} />
      <Note text="#seatrade.time.protect#" align="left" x={12} />
      <Value name="protect_time" text="--" size={22} align="left" x={102} />
    </Plate>
    <node name="left_bg">
      <Part part="ui/kit/panelPlain" size={[286, 576]} {...onPage(LIST.x, LIST.y)}>
        <Heading text="#seatrade.ships#" width={258} y={258} />
      </Part>
      <ListArea name="list" size={[262, 392]} {...onPage(LIST.x, 378)}>
        <ScrollView horizontal={false} vertical />
        <List scrollView="" itemRender={item} {...SHIP_ROW} spaceY={6} />
      </ListArea>
      <GreenButton
        name="btn_speed_up"
        text="#seatrade.speedup#"
        size={[126, 56]}
        click="onSpeedUp"
        {...onPage(LIST.x - 66, 620)}
      />
      <RedButton
        name="btn_pirate"
        text="#seatrade.rob#"
        size={[126, 56]}
        click="onPirate"
        {...onPage(LIST.x + 66, 620)}
      />
      <Left name="speedup_num" x={-66} />
      <Left name="pirate_num" x={66} />
    </node>
  </TradePlace>
);
