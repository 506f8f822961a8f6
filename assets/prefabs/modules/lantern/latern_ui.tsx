/*
 * Builds the lantern festival: a river scene with rising wishes, two large lanterns to wish on,
 * three speakers, and a board with counts, progress and a button for each lantern. LaternView on
 * the root gets the picture paths of both lanterns as pairs, unlit first, and LanternGuests gets
 * the names of the children and speech bubbles, so those strings must match the nodes below. Small
 * local components keep the two lanterns, boards and bubbles alike; their callers supply names,
 * places and moving parts.
 */
import { onScreen } from '@/core/common/onScreen';
import { PriceTag } from '@/core/common/PriceTag';
import { Speaker } from '@/core/common/Speaker';
import { Align, type PrefabContent } from '@/engine';
import { LanternGuests } from '@/modules/lantern/LanternGuests';
import { LaternView } from '@/modules/lantern/LaternView';
import { SkyLantern } from '@/modules/lantern/SkyLantern';
import { WishLantern } from '@/modules/lantern/WishLantern';
import {
  Bar,
  BarText,
  GoldButton,
  Heading,
  INK,
  OfferTitle,
  ON_PAPER,
  Panel,
  Part,
  PictureWhileSeen,
  RedButton,
  Rich,
  RoundButton,
  Text,
  Wave,
} from '@/theme';
import { Pic } from '@/theme/Pic';

/**
 * Ends in a slash because the paths are made by plain joining, as in ui/scenes/lantern/river.
 */
const SCENE = 'ui/scenes/lantern/';
/**
 * HOOK is measured on this size: with a half height of 200, the hook lies 40 below the upper edge.
 * Change both together.
 */
const LANTERN = [420, 400] as const;
/** Distance from the middle of the palace lantern to its hook. */
const HOOK = 160;

/** Heights at which wishes are out of sight: beyond the head bar, or below the event's name. */
const HIGH = 330;
/**
 * Used by the wind wish alone, which rises below the title: at scale 1.24 it spans x 231 to 441,
 * and the title is centred at 258.
 */
const LOW = 160;
/** Wishes of others: the picture, its place, its size, and how high it rises. */
const WISHES = [
  ['wind', 336, 296, 1.24, LOW],
  ['jingzhou', 622, 150, 0.92, HIGH],
  ['wine', 886, 132, 0.88, HIGH],
  ['world', 1124, 226, 1.08, HIGH],
  ['candy', 620, 318, 0.88, HIGH],
  ['diaochan', 1200, 330, 1.04, HIGH],
] as const;

const KID = [150, 230] as const;

/** Speech bubble; `toLeft` for a speaker on its right. */
const Speech = ({ name, x, y, toLeft }: SpeechProps) => {
  // Mirrors the bubble so that its tail points the other way. The label inside gets the same
  // scale, and -1 * -1 = 1 turns its text readable again; both uses must stay paired.
  const turn = { scale: toLeft ? ([-1, 1] as const) : 1 };
  return (
    <node name={name} {...onScreen(x, y)}>
      <Speaker />
      <Part part="ui/kit/speechBubble" name="bubble" size={[268, 92]} {...turn}>
        <Text name="label" {...ON_PAPER} width={232} lineHeight={26} y={7} {...turn} />
      </Part>
    </node>
  );
};

interface SpeechProps {
  name: string;
  x: number;
  y: number;
  toLeft?: boolean;
}

interface LanternProps {
  name: string;
  x: number;
  y: number;
  /** Distance of its middle below its place. */
  below?: number;
  /** Position and colour of the wish's name. */
  wish: number;
  ink: number;
  children: PrefabContent;
}

/**
 * The node's origin is the point about which a Wave turns the lantern. With `below` the pictures
 * and the wish hang under that point: the palace lantern is placed at 402 - 160 = 242 and its
 * middle comes back to 402, with the wish at -48 - 160 = -208. Without it the lantern would spin
 * about its middle instead of swinging from the hook. The children come first because they are
 * components of this node. `out` and `lit` share size and place, so changing from one to the other
 * moves nothing.
 */
const Lantern = ({ name, x, y, below = 0, wish, ink, children }: LanternProps) => (
  <node name={name} {...onScreen(x, y)}>
    {children}
    <Pic name="out" path="" size={LANTERN} y={-below} />
    <Pic name="lit" path="" size={LANTERN} y={-below} active={false} />
    <Text name="wish" size={26} color={ink} outline={1} width={112} shrink y={wish - below} />
  </node>
);

/**
 * Lines of a board, 30 apart from y -3 downwards, beginning 26 inside the left edge of a board 480
 * wide.
 */
const Facts = ({ names }: { names: readonly string[] }) => (
  <>
    {names.map((name, index) => (
      <Rich name={name} size={20} color={INK.sand} align="left" x={-214} y={-3 - index * 30} />
    ))}
  </>
);

/**
 * A bar and its text, which is named after it: normal_bar goes with normal_bar_txt. The bar spans
 * x -24 to 216 and the board's wish button 49 to 219 at nearly the same height, so the two are not
 * readable together.
 */
const Progress = ({ name }: { name: string }) => (
  <>
    <Bar name={name} width={240} height={22} x={96} y={-18} />
    <BarText name={`${name}_txt`} x={96} y={-18} />
  </>
);

/**
 * Both boards stand at the same height; only x differs. Centred at 494 and 1008 they leave a gap
 * of 34, from 734 to 768.
 */
const Board = ({ name, title, x, children }: BoardProps) => (
  <Panel name={name} size={[480, 128]} {...onScreen(x, 644)}>
    <Heading text={title} width={440} y={34} />
    {children}
  </Panel>
);

interface BoardProps {
  name: string;
  title: string;
  x: number;
  children: PrefabContent;
}

/**
 * Align holds the column 8 from the right edge however wide the screen is. The written place
 * agrees with that at a width of 1280: 1232 + 40 = 1272.
 */
const Column = () => (
  <node name="column" size={[80, 400]} {...onScreen(1232, 242)}>
    <Align right={8} />
    <RoundButton
      name="help_btn"
      radius={29}
      colour="blue"
      icon="同盟"
      caption="求助"
      y={132}
      click="onHelp"
    >
      <Text name="wait" size={30} outline={5} />
    </RoundButton>
    <RoundButton name="desc_btn" radius={29} icon="help" caption="说明" y={44} click="onDesc" />
  </node>
);

/** The first full moon of the year, seen from the bank of a river. */
export default (
  <node name="latern_ui" size="full">
    <LaternView
      _normalLaternIconAry={[`${SCENE}ordinary/out`, `${SCENE}ordinary/lit`]}
      _highLaternIconAry={[`${SCENE}senior/out`, `${SCENE}senior/lit`]}
    />
    <LanternGuests
      _children={['boy', 'girl']}
      _speeches={['boy_speech', 'girl_speech', 'inventor_speech']}
    />
    <Pic path={`${SCENE}river`} size={[1600, 900]}>
      <PictureWhileSeen />
    </Pic>
    {WISHES.map(([wish, x, y, scale, top]) => (
      <Pic path={`${SCENE}wish/${wish}`} size={[170, 170]} scale={scale} {...onScreen(x, y)}>
        <SkyLantern _top={top} />
        <Wave of="angle" />
      </Pic>
    ))}
    <Pic
      name="firework"
      path={`${SCENE}firework`}
      size={[560, 560]}
      opacity={0}
      {...onScreen(752, 226)}
    />
    <Pic path={`${SCENE}inventor`} size={[220, 330]} {...onScreen(740, 406)} />
    <Pic name="boy" path={`${SCENE}kid/boy`} size={KID} {...onScreen(350, 456)} />
    <Pic name="girl" path={`${SCENE}kid/girl`} size={KID} {...onScreen(1168, 456)} />
    <Lantern name="normal_icon" x={506} y={444} wish={-58} ink={0x7a1a0e}>
      <WishLantern _lift={44} _perPoint={0.6} />
    </Lantern>
    <Lantern name="high_icon" x={1000} y={402 - HOOK} below={HOOK} wish={-48} ink={0x8a1a10}>
      <WishLantern />
      <Wave of="angle" by={2} every={3} />
    </Lantern>
    <Speech name="boy_speech" x={466} y={256} />
    <Speech name="girl_speech" x={1066} y={296} toLeft />
    <Speech name="inventor_speech" x={856} y={226} />
    <OfferTitle text="元宵灯会" size={62} {...onScreen(258, 128)} />
    <Part part="ui/kit/chip" name="time" size={[338, 34]} {...onScreen(427, 184)}>
      <Pic path="ui/sign/限时" size={[28, 28]} x={-150} />
      <Rich name="title" size={20} color={INK.gold} x={14} />
    </Part>
    <Board name="ordinary" title="普通花灯" x={494}>
      <Facts names={['normal_free_count', 'normal_latern_count']} />
      <Progress name="normal_bar" />
      <GoldButton name="normal_btn" text="许愿" size={[170, 60]} x={134} y={-20} click="onNormal">
        <PriceTag x={60} y={30} />
      </GoldButton>
    </Board>
    <Board name="senior" title="高级花灯" x={1008}>
      <Facts names={['high_free_count', 'high_latern_count']} />
      <Progress name="high_bar" />
      <RedButton name="high_btn" text="许愿" size={[170, 60]} x={134} y={-20} click="onHigh" />
    </Board>
    <Column />
  </node>
);
