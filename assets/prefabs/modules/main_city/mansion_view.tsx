/*
 * Lays out the mansion's yard as one painted picture with houses, horses and children placed over
 * it, and a head bar and menu buttons at the screen's edges. Places in the yard are screen
 * measures with y growing downwards, converted by onScreen. MansionUI receives the paths of the
 * horses, while MansionFamily sits on the yard and a MansionHorse on each horse. Parts that depend
 * on the player's state, such as the wife's house, the school and the children, start inactive.
 */
import { onScreen } from '@/core/common/onScreen';
import {
  Align,
  Animator,
  BlockInput,
  Button,
  Layout,
  type PrefabContent,
  type PrefabHandler,
} from '@/engine';
import { MansionFamily } from '@/modules/main_city/MansionFamily';
import { MansionHorse } from '@/modules/main_city/MansionHorse';
import { MansionUI } from '@/modules/main_city/MansionUI';
import { CloseButton, HeadBar, Part, Plate, RedDot, RoundButton, Text, Wave } from '@/theme';
import { CaptionTouch } from '@/theme/CaptionTouch';
import { Pic } from '@/theme/Pic';
import headItem from '../common_ui/common_head_item';

/**
 * Folder of the yard's pictures, used for the ground, fence, kite and children.
 */
const YARD = 'ui/scenes/mansion';

/** The ground under each horse, its size, and which way it looks. */
const HORSES = [
  [70, 450, 0.38, 1],
  [206, 442, 0.38, -1],
  [342, 450, 0.38, -1],
  [70, 586, 0.5, 1],
  [184, 614, 0.5, -1],
  [300, 588, 0.5, 1],
] as const;
/** Height of a horse's middle above the ground. */
const HEIGHT = 112;

/**
 * Also serves as a width and height pair in HouseProps.
 */
type Place = readonly [x: number, y: number];

/**
 * The sign is given in the same screen measures as the house, and House turns it into an offset.
 * For the stables, at [160, 240] with the sign at [160, 336], the offset is 0 across and 240 - 336
 * = -96, below the middle.
 */
interface HouseProps {
  /**
   * Node name of the house, which is also its button.
   */
  name: string;
  /**
   * Text of the sign, whose width follows its length: two characters give 50 + 26 * 2 = 102.
   */
  text: string;
  size: Place;
  /** The middles of the house and of its sign. */
  at: Place;
  sign: Place;
  /**
   * The family houses share onFamily and differ in what follows the colon.
   */
  click: PrefabHandler;
  /**
   * Counts as true when left out.
   */
  active?: boolean;
  /**
   * Placed ahead of the sign, as the lady's picture is.
   */
  children?: PrefabContent;
}

/** A house of the painted yard: all of it is the button, and its sign hangs at its foot. */
const House = ({ name, text, size, at, sign, click, active = true, children }: HouseProps) => (
  <node name={name} size={size} {...onScreen(...at)} active={active}>
    {children}
    <Plate name="sign" size={[50 + 26 * text.length, 42]} x={sign[0] - at[0]} y={at[1] - sign[1]}>
      <Text text={text} size={26} outline={3} />
    </Plate>
    <RedDot x={sign[0] - at[0] + 48} y={at[1] - sign[1] + 18} active={false} />
    <CaptionTouch label="sign" />
    <Button click={click} pressScale={1} />
  </node>
);

/**
 * A child's picture, hidden at first. Its middle is raised by 67 from the given y, so a child at
 * 640 is centred at 573.
 */
const Child = ({
  name,
  x,
  y,
  children,
}: {
  /**
   * Also the picture's file name, so renaming the node needs a picture to match.
   */
  name: string;
  x: number;
  y: number;
  /**
   * Used for the Wave that moves the flying child.
   */
  children?: PrefabContent;
}) => (
  <Pic
    name={name}
    path={`${YARD}/child/${name}`}
    size={[143, 160]}
    {...onScreen(x, y - 67)}
    active={false}
  >
    {children}
  </Pic>
);

/**
 * The paths of the horses and the names of their nodes both come from the index in HORSES, so
 * mainBg and horse1 onwards must be renamed in both places. A side of -1 makes the horizontal
 * scale negative and mirrors the horse. Its middle is lifted by the scaled height: ground 450 at
 * scale 0.38 gives 450 - 112 * 0.38 = 407.44. The plate horseLock hangs exactly where the stables'
 * sign does and is wider, 190 against 102, so it covers the sign while it is on.
 */
export default (
  <node name="mansion_view" size="full">
    <MansionUI _horses={HORSES.map((_, index) => `mainBg/horse${index + 1}`)} />
    <node name="mainBg" size={[1600, 900]}>
      <BlockInput />
      <MansionFamily />
      <Pic name="picture" path={`${YARD}/yard`} size={[1600, 900]} />
      {HORSES.map(([x, y, size, side], index) => (
        <node
          name={`horse${index + 1}`}
          scale={[size * side, size]}
          {...onScreen(x, y - HEIGHT * size)}
        >
          <Animator />
          <MansionHorse />
        </node>
      ))}
      <Pic path={`${YARD}/fence`} size={[620, 80]} {...onScreen(66, 642)} />
      <House
        name="btnHorse"
        text="马厩"
        size={[320, 250]}
        at={[160, 240]}
        sign={[160, 336]}
        click="onHorse"
      />
      <Plate name="horseLock" size={[190, 42]} {...onScreen(160, 336)}>
        <Part part="ui/kit/padlock" scale={0.8} x={-68} />
        <Text name="lockLb" size={22} outline={3} x={14} />
      </Plate>
      <House
        name="btnWife"
        text="夫人"
        size={[440, 300]}
        at={[560, 220]}
        sign={[560, 366]}
        active={false}
        click="onFamily:CONFIDANT_WIFE_VIEW"
      >
        <Pic name="lady" path="" size={[150, 176]} y={-28} />
      </House>
      <House
        name="btnConfidant"
        text="红颜"
        size={[330, 310]}
        at={[984, 230]}
        sign={[984, 372]}
        click="onFamily:CONFIDANT_VIEW"
      />
      <Child name="reads" x={930} y={640} />
      <Child name="plays" x={1090} y={640} />
      <Pic
        name="kite"
        path={`${YARD}/kite`}
        size={[150, 440]}
        anchor={[0, 0]}
        {...onScreen(740, 516)}
        active={false}
      >
        <Wave by={2} every={3} />
      </Pic>
      <Child name="flies" x={716} y={568}>
        <Wave of="y" by={1.5} every={3} />
      </Child>
      <House
        name="btnSchool"
        text="学堂"
        size={[420, 270]}
        at={[1010, 550]}
        sign={[1010, 676]}
        active={false}
        click="onFamily:CHILD_SCHOOL_VIEW"
      />
    </node>
    <HeadBar name="head" title="府邸" close={null}>
      <node name="goods" size={[0, 40]} anchor={[1, 0.5]} y={2}>
        <Align right={88} />
        <Layout type="horizontal" fits spacing={18} />
        {headItem}
        {headItem}
      </node>
    </HeadBar>
    <CloseButton name="btnBack" click="onMenu">
      <Align right={12} top={7} />
    </CloseButton>
    <RoundButton name="btnDesc" icon="帮助" radius={29} caption="说明" click="onMenu">
      <Align right={15} top={79} />
    </RoundButton>
    <RoundButton name="btnChat" icon="聊天" radius={29} caption="#2917#" click="onMenu">
      <Align right={15} top={165} />
    </RoundButton>
  </node>
);
