/*
 * Assembles the whole screen of the arrow event: the river scene with camp, fog banks and boat,
 * then the load panel, the button column, the lower board and the log. Coordinates are written as
 * places on the screen and turned into node positions by onScreen, or by onRiver for what lies
 * inside the river node. Components find their nodes through path strings, so names and nesting
 * here are part of their contract. Clicks are given as handler names, some with an argument after
 * a colon.
 */
import { onScreen } from '@/core/common/onScreen';
import { Speaker } from '@/core/common/Speaker';
import { Align, Animator, Button, type Motion, Sprite, tween } from '@/engine';
import { ArrowRain, RAIN_SECONDS } from '@/modules/borrow_arrow/ArrowRain';
import { BoatLoad } from '@/modules/borrow_arrow/BoatLoad';
import { BorrowArrowLog } from '@/modules/borrow_arrow/BorrowArrowLog';
import { BorrowArrowPanel } from '@/modules/borrow_arrow/BorrowArrowPanel';
import { BorrowArrowRiver } from '@/modules/borrow_arrow/BorrowArrowRiver';
import { CampArchers } from '@/modules/borrow_arrow/CampArchers';
import { FogBank } from '@/modules/borrow_arrow/FogBank';
import { StrawBoat } from '@/modules/borrow_arrow/StrawBoat';
import { TORCHES } from '@/modules/borrow_arrow/straw';
import {
  Bar,
  CheckBox,
  GoldButton,
  GreatLetters,
  GreenButton,
  INK,
  LowerEdge,
  Note,
  OfferNote,
  Panel,
  Part,
  PictureWhileSeen,
  Pulse,
  RoundButton,
  ScrollArea,
  SpeechBubble,
  Stamp,
  StepButton,
  Text,
  Wave,
} from '@/theme';
import { Pic } from '@/theme/Pic';
import line from './borrow_arrow_log_item';

/**
 * Prefix for the scene's pictures; it ends in a slash, so a file name is added directly.
 */
const SCENE = 'ui/scenes/arrows/';

/** The middle of the river: places on it go out from there. */
const MIDDLE = onScreen(752, 390);
/**
 * Turns a screen place into one relative to the river node, which itself stands at MIDDLE. Places
 * passed to it are thus written in the same screen coordinates as elsewhere: onRiver(752, 390)
 * gives 0, 0. Use it for direct children of the river only, since deeper nodes add their own
 * parent's offset.
 */
const onRiver = (x: number, y: number) => {
  const place = onScreen(x, y);
  return { x: place.x - MIDDLE.x, y: place.y - MIDDLE.y };
};

/** The banks of fog: place and size, and where the way to them bends and ends. */
const BANKS = [
  [412, 506, 1.1, [609, 545], [492, 550]],
  [520, 330, 1.02, [663, 457], [600, 374]],
  [822, 304, 0.94, [723, 390], [832, 348]],
] as const;

/**
 * A screen place as in BANKS, not yet relative to the river.
 */
type Place = readonly [x: number, y: number];
/**
 * Common start of all three ways; moving the ship node does not move it, so the two must be
 * changed together.
 */
const BOW: Place = [706, 472];
/**
 * Marks on one way. They sit at parts 1/11 to 10/11, so neither the bow nor the end of the way is
 * covered by a mark.
 */
const STEPS = 10;

/** A place on the way from the boat's bow to a bank. */
function stepOf(bend: Place, end: Place, part: number) {
  // Weight left for the start: 1 at the bow, 0 at the end.
  const rest = 1 - part;
  // Quadratic Bézier curve, worked out for one axis at a time. The bend pulls the curve towards
  // itself but does not lie on it. On the first way, halfway along, x is 0.25 * 706 + 0.5 * 609 +
  // 0.25 * 492 = 604, and y comes to 528, while the bend is at 609, 545.
  const along = (axis: 0 | 1) =>
    rest ** 2 * BOW[axis] + 2 * rest * part * bend[axis] + part ** 2 * end[axis];
  // The blend is done in screen coordinates and converted once at the end.
  return onRiver(along(0), along(1));
}

/**
 * Draws a way as a row of marks, ordered from the bow to the bank, so the child index also tells
 * how far along a mark is.
 */
const Way = ({ name, bend, end }: { name: string; bend: Place; end: Place }) => (
  <node name={name}>
    {Array.from({ length: STEPS }, (_, step) => (
      <Pic path={`${SCENE}mark`} size={[28, 28]} {...stepOf(bend, end, (step + 1) / (STEPS + 1))} />
    ))}
  </node>
);

/** Archers rise behind their stakes, and draw. */
const rise: Motion = (node) => tween(node).to(0.25, { opacity: 255 }).delay(0.35);
/**
 * Changes nothing on the node; it merely lasts as long as a flight of arrows, which gives the
 * animator a clip of that length.
 */
const rain: Motion = (node) => tween(node).delay(RAIN_SECONDS);

/**
 * A troop in the enemy's camp. It starts fully transparent and becomes visible through its default
 * clip, rise, so without that clip it would stay unseen. The drawn and loosed pictures have the
 * same place and size, and loosed starts inactive, so the two poses can be swapped without a jump.
 */
const Archers = ({ name, x }: { name: string; x: number }) => (
  <node name={name} opacity={0} {...onRiver(x, 190)}>
    <CampArchers />
    <Pic name="drawn" path={`${SCENE}archers/drawn`} size={[190, 84]} />
    <Pic name="loosed" path={`${SCENE}archers/loosed`} size={[190, 84]} active={false} />
    <Animator motions={{ rise }} defaultClip="rise" />
  </node>
);

/**
 * Flights count from 0 but node names from 1: flight 0 is arrow_1. The node starts inactive, so
 * nothing rains until it is switched on.
 */
const Arrows = ({ flight }: { flight: number }) => (
  <node name={`arrow_${flight + 1}`} active={false}>
    <ArrowRain flight={flight} />
    <Animator motions={{ rain }} defaultClip="rain" />
  </node>
);

/**
 * The node's position is where the speech comes from; the bubble hangs 42 above it.
 */
const Speech = ({ name, x, y }: { name: string; x: number; y: number }) => (
  <node name={name} x={x} y={y}>
    <Speaker />
    <SpeechBubble name="bubble" size={[268, 84]} y={42} />
  </node>
);

/** Boat, positioned by the middle of its waterline. */
const Boat = () => (
  <node name="ship" {...onRiver(944, 510)}>
    <StrawBoat _rains={[0, 1, 2].map((flight) => `sway/body/straw/arrow_${flight + 1}`)} />
    <node name="sway">
      <Wave of="angle" by={1.2} every={3} />
      <node name="body">
        <node name="rig" y={-7}>
          <Pic
            name="flag"
            path={`${SCENE}flag`}
            size={[70, 150]}
            anchor={[0.26, 0.08]}
            x={62}
            y={104}
          >
            <Wave of="angle" by={1.5} />
          </Pic>
        </node>
        <node name="picture" size={[520, 330]} y={90}>
          <Sprite sizing="custom" />
        </node>
        <node name="straw" y={-7}>
          {[0, 1, 2].map((flight) => (
            <Arrows flight={flight} />
          ))}
        </node>
      </node>
    </node>
    <Speech name="speech" x={64} y={176} />
  </node>
);

/**
 * The river component's paths start at the river node and StrawBoat's at the ship, yet both lists
 * lead to the same three arrow nodes, so a change to sway, body or straw must be made in both.
 * Banks and ways come from BANKS in one order, but count differently: cloud_0, which sends
 * onCloud:0, belongs to path_1. The ways come before the fog banks and the boat after them, which
 * keeps the marks beneath both. The sums are named by plain digits, such as num_10000.
 */
const River = () => (
  <node name="river" {...MIDDLE}>
    <BorrowArrowRiver
      _clouds={['cloud_0', 'cloud_1', 'cloud_2']}
      _shipPath={['ship_path/path_1', 'ship_path/path_2', 'ship_path/path_3']}
      _soldiers={['soldier_1', 'soldier_2', 'soldier_3']}
      _arrows={[0, 1, 2].map((flight) => `ship/sway/body/straw/arrow_${flight + 1}`)}
      _bigClouds={['clouds_action/b_1', 'clouds_action/b_2']}
      _smallClouds={['clouds_action/s_1', 'clouds_action/s_2']}
    />
    {TORCHES.map(([x, y]) => (
      <Pic path={`${SCENE}fire`} size={[30, 40]} anchor={[0.5, 0.1]} {...onRiver(x, y)}>
        <Wave of="scaleY" by={0.16} every={0.42} />
      </Pic>
    ))}
    {[455, 720, 973].map((x, index) => (
      <Archers name={`soldier_${index + 1}`} x={x} />
    ))}
    <node name="ship_path">
      {BANKS.map(([, , , bend, end], index) => (
        <Way name={`path_${index + 1}`} bend={bend} end={end} />
      ))}
    </node>
    <node name="clouds_action">
      {['b_1', 'b_2'].map((name) => (
        <Pic name={name} path={`${SCENE}drift`} size={[760, 203]} x={-1200} y={-350} />
      ))}
      <Pic name="s_1" path={`${SCENE}drift`} size={[900, 240]} x={-920} y={25} />
      <Pic name="s_2" path={`${SCENE}drift`} size={[820, 219]} x={-75} y={-500} />
    </node>
    {BANKS.map(([x, y, scale], index) => (
      <node name={`cloud_${index}`} size={[330, 190]} scale={scale} {...onRiver(x, y)}>
        <FogBank />
        <Pic name="bank" path={`${SCENE}bank`} size={[330, 190]}>
          <Wave of="scaleY" by={0.03} every={3.2} />
        </Pic>
        <node name="ship_fade" size={[130, 82]} y={4} color={0x3c7280}>
          <Sprite sizing="custom" />
        </node>
        <GreatLetters name="num" size={72} />
        <Button click={`onCloud:${index}`} />
      </node>
    ))}
    <Boat />
    <node name="cal_arrow_nums" active={false}>
      {[10_000, 20_000, 50_000].map((arrows) => (
        <GreatLetters name={`num_${arrows}`} text={`+${arrows}`} size={48} />
      ))}
    </node>
    <Speech name="camp_speech" x={-150} y={196} />
    <RoundButton
      name="drum"
      colour="red"
      radius={42}
      icon="战鼓"
      caption="#borrow.arrow.drum#"
      click="onDrum"
      {...onRiver(690, 596)}
    />
  </node>
);

/**
 * Labels start at -144 and values end at 144, in line with the 290 wide bar. The values shrink
 * when they outgrow their width, so large numbers do not run into the labels.
 */
const Load = () => (
  <Panel name="load" size={[330, 98]} {...onScreen(944, 600)}>
    <node name="arrow_bg" size={[290, 44]} y={20}>
      <BoatLoad />
      <Note name="key" text="#7199#" align="left" x={-144} y={8} />
      <Text
        name="value"
        size={22}
        color={INK.gold}
        align="right"
        width={220}
        shrink
        x={144}
        y={8}
      />
      <Bar name="bar" width={290} y={-16} />
    </node>
    <Note name="boat_level" text="#7142#" align="left" x={-144} y={-24} />
    <Text name="boat_level_value" size={20} align="right" width={190} shrink x={144} y={-24} />
  </Panel>
);

/**
 * Node name, caption, icon, colour and click handler, from top to bottom of the column. The const
 * assertion keeps the colours as literal types.
 */
const BUTTONS = [
  ['notice', '#borrow.arrow.notice.title#', '公告', 'dark', 'onNotice'],
  ['shop', '#7146#', '兑换', 'purple', 'onExchangeShop'],
  ['rank', '#7147#', '排行', 'red', 'onRank'],
  ['log_out', '#borrow.arrow.log#', '战报', 'blue', 'onLogOut'],
] as const;

/**
 * Buttons stand 88 apart and are centred on the column: four of them get y 132, 44, -44 and -132.
 * A fifth would land at -220, beyond the column's height of 400, so the start and the step would
 * need to change with it.
 */
const Column = () => (
  <node name="column" size={[80, 400]} {...onScreen(1232, 242)}>
    <Align right={8} />
    {BUTTONS.map(([name, caption, icon, colour, click], index) => (
      <RoundButton
        name={name}
        radius={29}
        colour={colour}
        icon={icon}
        caption={caption}
        y={132 - 88 * index}
        click={click}
      />
    ))}
  </node>
);

/**
 * The board node has no offset of its own, so its children take onScreen places directly. The glow
 * auto_sail_bg is 16 larger than the borrow button in both directions, shows 8 around it, and
 * starts inactive.
 */
const Board = () => (
  <node name="board">
    <Note name="cur_jungong" text="#7141#" align="left" {...onScreen(246, 690)} />
    <Text
      name="cur_jungong_value"
      size={22}
      color={INK.gold}
      align="left"
      width={90}
      shrink
      {...onScreen(332, 689)}
    />
    <Note name="left_times" text="#7144#" align="left" {...onScreen(430, 690)} />
    <Text
      name="left_times_value"
      size={26}
      color={INK.gold}
      width={44}
      shrink
      {...onScreen(534, 689)}
    />
    <StepButton name="add_times" part="stepPlus" click="onAddTimes" {...onScreen(576, 688)} />
    <CheckBox name="skip_anim" text="#2465#" {...onScreen(640, 688)} />
    <GreenButton
      name="divine"
      text="#50928#"
      size={[150, 58]}
      click="onDivine"
      {...onScreen(954, 686)}
    />
    <GoldButton
      name="borrow"
      text="#7149#"
      label="borrow_label"
      size={[210, 58]}
      click="onBorrowArrow"
      {...onScreen(1154, 686)}
    >
      <Part part="ui/kit/cellSelected" name="auto_sail_bg" size={[226, 74]} active={false}>
        <Pulse />
      </Part>
    </GoldButton>
  </node>
);

/**
 * Shared by the aligned outer node and the panel in it, so that the panel fills exactly what is
 * held to the window's edge.
 */
const LOG = { width: 420, height: 480 } as const;

/** Log, which waits beyond the right edge of the window. */
const Log = () => (
  <node name="log_edge" size={[LOG.width, LOG.height]} {...onScreen(1070, 376)}>
    <Align right={0} />
    <BorrowArrowLog _logItem={line} />
    <Panel name="log_content" size={[LOG.width, LOG.height]}>
      <Text text="#7179#" size={26} color={INK.heading} y={206} />
      <RoundButton name="log_in" radius={24} icon="返回" x={-170} y={204} click="onLogIn" />
      <ScrollArea name="scroll" size={[376, 390]} spacing={0} y={-18} />
      <Note name="empty" text="#borrow.arrow.log.empty#" width={300} lineHeight={32} />
    </Panel>
  </node>
);

/** The river in the fog: on its far bank the enemy's camp, before it the boat of straw. */
export default (
  <node name="borrow_arrow_panel" size="full">
    <BorrowArrowPanel _timeLb="time/label" />
    <Pic path={`${SCENE}land`} size={[1600, 900]}>
      <PictureWhileSeen />
    </Pic>
    <River />
    <Load />
    <node name="activity_close" active={false}>
      <Part part="ui/kit/dim" size={[1600, 900]} />
      <Stamp text="#redEnvelope.over#" size={[126, 56]} {...onScreen(752, 390)} scale={2.4} />
    </node>
    <OfferNote name="time" sign="限时" {...onScreen(420, 88)} />
    <Column />
    <LowerEdge y={-304} />
    <Board />
    <Log />
  </node>
);
