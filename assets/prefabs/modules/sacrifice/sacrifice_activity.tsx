/*
 * Composes the sacrifice page in layers: backdrop, flags, priest and lords, the altar with its
 * fire, then the titles, the bar of gifts, the speech bubbles and the side buttons. Figures and
 * bubbles are placed from the same tables, so a lord and his words move together. `SacrificePanel`
 * receives the prefabs for gifts and for the donation dialog, while the scroll view starts empty.
 * `RiteWords` gets two lists made from `LORDS`, which therefore agree in order, and the second one
 * matches the names of the bubble nodes.
 */
import { onScreen } from '@/core/common/onScreen';
import { Speaker } from '@/core/common/Speaker';
import { Align, Animator, Sprite } from '@/engine';
import { AltarFire } from '@/modules/sacrifice/AltarFire';
import { Embers } from '@/modules/sacrifice/Embers';
import { RiteWords } from '@/modules/sacrifice/RiteWords';
import { SacrificePanel } from '@/modules/sacrifice/SacrificePanel';
import {
  ArrowButton,
  Note,
  OfferNote,
  OfferTitle,
  PictureWhileSeen,
  Plate,
  RedDot,
  RoundButton,
  ScrollArea,
  SpeechBubble,
  Value,
  Wave,
} from '@/theme';
import { Pic } from '@/theme/Pic';
import chooser from './SacrificeDonatePanel';
import gift from './SacrificeRewardItem';

/**
 * Ends in a slash, so `lord/liubei` becomes `ui/scenes/sacrifice/lord/liubei`.
 */
const SCENE = 'ui/scenes/sacrifice/';
/** Middle of the page, beside the list of events. */
const X = 752;

/** Flags by their distance from the middle and the height of their rods. */
const FLAGS = [
  ['wei', -352, 238],
  ['wu', 352, 238],
  ['shu', -236, 208],
  ['han', 236, 208],
] as const;

/** Lords round the altar: side, distance from the middle, height of the feet, and size. */
const LORDS = [
  ['liubei', '刘备', -278, 486, 0.9],
  ['sunquan', '孙权', 278, 486, 0.9],
  ['caocao', '曹操', -400, 536, 1],
  ['zhugeliang', '诸葛亮', 400, 536, 1],
] as const;
/**
 * Used for both the figure and its bubble. The bubble is raised by 264 times the scale, here
 * 184.8, so it stands at height 267.2 above feet at 452. The lords' bubbles follow the same rule.
 */
const PRIEST = { x: -146, y: 452, scale: 0.7 };

/**
 * `x` is the distance from the middle of the page, `y` the screen height of the feet. A positive
 * `x` also mirrors the picture: 278 with scale 0.9 lands at screen x 1030 with scale [-0.9, 0.9].
 * The anchor lies at the feet, so the wave in height leaves them on the ground.
 */
interface GuestProps {
  path: string;
  x: number;
  y: number;
  scale: number;
}

/** Figure of a lord, turned to the altar. */
const Guest = ({ path, x, y, scale }: GuestProps) => (
  <Pic
    path={SCENE + path}
    size={[170, 304]}
    anchor={[0.5, 10 / 304]}
    scale={[x > 0 ? -scale : scale, scale]}
    {...onScreen(X + x, y)}
  >
    <Wave of="scaleY" />
  </Pic>
);

/** Speech bubble of a lord; the outermost ones grow towards the middle. */
const Speech = ({ name, x, y }: { name: string; x: number; y: number }) => (
  <node name={name} {...onScreen(X + x - Math.max(0, x - 300), y)}>
    <Speaker />
    <SpeechBubble name="bubble" size={[300, 84]} y={42} />
  </node>
);

/**
 * Order matters here: the vessel comes last, so it covers the foot of the fire, whose anchor lies
 * near its lower edge. The two spark pictures differ just in `ahead`, 0 and 0.5, which keeps them
 * from moving as one.
 */
const Altar = () => (
  <node name="altar" {...onScreen(X, 306)}>
    <AltarFire />
    <Pic name="flash" path={`${SCENE}flash`} size={[640, 640]} y={70} />
    <Pic name="fire" path={`${SCENE}fire`} size={[240, 210]} anchor={[0.5, 10 / 210]}>
      <Wave of="scaleY" by={0.05} every={0.8} />
    </Pic>
    {[0, 0.5].map((ahead) => (
      <Pic path={`${SCENE}sparks`} size={[280, 190]} y={90}>
        <Embers ahead={ahead} />
      </Pic>
    ))}
    <node name="ani" scale={1.4} y={86}>
      <Sprite />
      <Animator />
    </node>
    <Pic path={`${SCENE}vessel`} size={[256, 220]} y={-48} />
  </node>
);

/**
 * Name, caption, icon and colour of the side buttons, from top to bottom. The name is also sent to
 * `_onClickBtn` after the colon, so renaming one here changes what the handler receives.
 */
const BUTTONS = [
  ['exchangeBtn', '#activity.exchange#', '兑换', 'purple'],
  ['rankBtn', '#sacrifice.rank#', '排行', 'red'],
  ['btnDesc', '#colorful.help#', 'help', 'dark'],
] as const;

/**
 * Buttons stand 88 apart, at 132, 44 and -44, which leaves 30 between circles of radius 29 for the
 * caption. The red dot is tied to the literal `rankBtn` and would vanish if that name changed in
 * the table alone.
 */
const Column = () => (
  <node name="column" size={[80, 400]} {...onScreen(1232, 242)}>
    <Align right={8} />
    {BUTTONS.map(([name, caption, icon, colour], index) => (
      <RoundButton
        name={name}
        radius={29}
        colour={colour}
        icon={icon}
        caption={caption}
        y={132 - 88 * index}
        click={`_onClickBtn:${name}`}
      >
        {name === 'rankBtn' && <RedDot name="redPoint" x={22} y={20} />}
      </RoundButton>
    ))}
  </node>
);

/** Altar with its fire, the lords of the three nations round it, and a table of gifts in front. */
export default (
  <node name="sacrifice_activity" size="full">
    <SacrificePanel _rewardItemPfb={gift} _donatePanelPfb={chooser} />
    <Pic path={`${SCENE}altar`} size={[1600, 900]}>
      <PictureWhileSeen />
    </Pic>
    {FLAGS.map(([nation, x, y]) => (
      <Pic
        path={`${SCENE}flag/${nation}`}
        size={[110, 170]}
        anchor={[0.5, 156 / 170]}
        {...onScreen(X + x, y)}
      >
        <Wave of="angle" by={2} every={3} />
      </Pic>
    ))}
    <Guest path="priest" {...PRIEST} />
    {LORDS.map(([lord, , x, y, scale]) => (
      <Guest path={`lord/${lord}`} x={x} y={y} scale={scale} />
    ))}
    <Altar />
    <OfferTitle text="#colorful.activity.33#" {...onScreen(258, 128)} />
    <OfferNote name="activityTime" width={338} sign="限时" {...onScreen(427, 184)} />
    <node name="bottomBar">
      <ScrollArea
        name="scrollview"
        horizontal
        size={[875, 180]}
        spacing={0}
        {...onScreen(675, 618)}
      />
      <ArrowButton left name="leftArrow" click="_onTurn:-1" {...onScreen(252, 616)} />
      <ArrowButton name="rightArrow" click="_onTurn:1" {...onScreen(1140, 616)} />
      <Plate name="plate" size={[158, 34]} {...onScreen(1196, 690)}>
        <Note text="#7641#" size={19} align="left" x={-68} />
        <Value name="value" size={21} align="right" width={76} shrink x={70} />
      </Plate>
    </node>
    <node name="words" size="full">
      <RiteWords _lords={LORDS.map(([, name]) => name)} _speeches={LORDS.map(([lord]) => lord)} />
      {LORDS.map(([lord, , x, y, scale]) => (
        <Speech name={lord} x={x} y={y - 264 * scale} />
      ))}
      <Speech name="priest" x={PRIEST.x} y={PRIEST.y - 264 * PRIEST.scale} />
    </node>
    <Column />
  </node>
);
