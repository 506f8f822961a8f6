/*
 * Builds the eight matrix page, with a board of eight trigrams on a slowly turning wheel, the host
 * at the left and the panel to open a part at the right. Lights and effects on the board start
 * hidden, and EightMatrixUI has them to switch on as parts become active. Buttons for opening,
 * rewards and rules call that component by name, while ActivityEnd gets the activity's type.
 */
import { CurrencyNodes } from '@/core/common/CurrencyNodes';
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { Align, Animator, BlockInput, Picture, Sprite, tween } from '@/engine';
import { ActivityEnd } from '@/modules/activity/com/ActivityEnd';
import { HostWords } from '@/modules/activity/com/HostWords';
import { EightMatrixUI } from '@/modules/eight_matrix/EightMatrixUI';
import {
  GoldButton,
  HeadBar,
  INK,
  OfferNote,
  Panel,
  Part,
  Pulse,
  RoundButton,
  Text,
} from '@/theme';

const SCENES = 'ui/scenes/eight_matrix/';
/**
 * Counts from 0 for angles and picture paths; node names count from 1.
 */
const TRIGRAMS = [0, 1, 2, 3, 4, 5, 6, 7];

/**
 * What a light needs. All but the path goes straight to its node.
 */
interface LightProps {
  name: string;
  /**
   * Relative to the scene folder: "trigram/3" loads ui/scenes/eight_matrix/trigram/3.
   */
  path: string;
  size: readonly [number, number];
  x?: number;
  y?: number;
  /**
   * [-1, 1] mirrors the picture, so one cell image serves both halves of a trigram.
   */
  scale?: readonly [number, number];
}

/** Light on the board for an active part. */
const Light = ({ path, ...node }: LightProps) => (
  <node active={false} {...node}>
    <Picture sizing="custom" path={SCENES + path} />
  </node>
);

/** An eighth of the board, turned to its place. */
const Trigram = ({ index }: { index: number }) => (
  <node name={`reward${index + 1}`} angle={-45 * index}>
    <Light name="left" path="cell" size={[104, 116]} x={-36} y={144} />
    <Light name="right" path="cell" size={[104, 116]} x={36} y={144} scale={[-1, 1]} />
    <Light name="reward" path={`trigram/${index}`} size={[200, 96]} y={224} />
    <node name="rewardEff" size={[260, 260]} y={224} active={false}>
      <Picture sizing="custom" path="ui/scenes/draw/halo" />
      <Animator
        motions={{
          // Starts when the component plays it by this name; nothing here runs it on load.
          zxj: (node) => {
            // The motion ends at full scale and opacity 0, so a second run would stay invisible
            // without this reset.
            Object.assign(node, { scale: 0.3, opacity: 255 });
            // Grows to full size in 0.3 seconds, then fades for 0.9.
            return tween(node).to(0.3, { scale: 1 }).to(0.9, { opacity: 0 });
          },
        }}
      />
    </node>
  </node>
);

/**
 * Each trigram is drawn at the top and turned about the board's middle, by -45 degrees per index:
 * index 2 is reward3 at -90. The wheel makes a full turn in 160 seconds, while the board above it
 * stands still. The host hangs on a node of no size aligned to the bottom edge, so he keeps his
 * footing on screens of other heights: scaled he is about 538 high, and his middle at 262 puts his
 * feet some 7 below the edge. His speech starts at opacity 0.
 */
export default (
  <node name="eight_matrix_ui" size="full">
    <EightMatrixUI />
    <ActivityEnd type={ACTIVITY_TYPE.EIGHT_MATRIX} />
    <BlockInput />
    <node size={[1600, 900]}>
      <Picture sizing="custom" path={`${SCENES}bank`} />
    </node>
    <node name="host" size={[0, 0]} x={-474}>
      <Align bottom={0} />
      <node size={[478, 626]} scale={0.86} y={262}>
        <Picture sizing="custom" path="ui/scenes/figure/zhugeliang_xingluo" />
      </node>
    </node>
    <node name="disc" scale={0.9} x={34} y={-30}>
      <node name="wheel" size={[680, 680]}>
        <Picture sizing="custom" path={`${SCENES}wheel`} />
        <Animator
          playOnLoad
          defaultClip="turn"
          motions={{ turn: (node) => tween(node).by(160, { angle: -360 }).forever() }}
        />
      </node>
      <node size={[560, 560]}>
        <Picture sizing="custom" path={`${SCENES}board`} />
      </node>
      <node name="matrixSpr" size={[560, 560]}>
        {TRIGRAMS.map((index) => (
          <Trigram index={index} />
        ))}
      </node>
      <node name="bigReward" size={[260, 260]} active={false}>
        <Picture sizing="custom" path={`${SCENES}whole`} />
        <Pulse />
      </node>
      <node name="greatRewardEff" size={[420, 420]} active={false}>
        <Sprite sizing="custom" />
        <Animator />
      </node>
    </node>
    <OfferNote name="time" label="leftTimeLb" sign="限时" width={330} x={-440} y={262} />
    <Panel size={[300, 250]} x={476} y={-60}>
      <Text text="#eightMatrix.title#" size={24} color={INK.gold} y={88} />
    </Panel>
    <Text name="descLb" size={20} width={250} lineHeight={30} x={476} y={-46} />
    <GoldButton name="btnOpen" size={[220, 66]} x={476} y={-136} click="_onOpen" />
    <RoundButton
      name="btnReward"
      colour="red"
      radius={32}
      icon="礼包"
      caption="#eightMatrix.rewards#"
      x={436}
      y={180}
      click="_onReward"
    />
    <RoundButton
      name="btnDesc"
      radius={32}
      icon="help"
      caption="#eightMatrix.rules#"
      x={520}
      y={180}
      click="_onDesc"
    />
    <node name="speech" x={-330} y={196} opacity={0}>
      <HostWords topic="matrix" />
      <Part part="ui/kit/speechBubble" size={[250, 92]} />
      <Text name="label" color={0x3a1d10} width={210} lineHeight={27} y={7} />
    </node>
    <HeadBar title="#eightMatrix.name#" close="btnClose" onClose="disposeSelf">
      <CurrencyNodes />
    </HeadBar>
  </node>
);
