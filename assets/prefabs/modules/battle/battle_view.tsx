/*
 * Builds the battle screen: two mirrored boards of nine seats, and a title strip with portraits,
 * strengths, books and names. The helpers take a side and turn it into a sign, so both halves come
 * from one description. BattleView sits on the root and BattleManager on the battle node, which
 * holds boards, effects, round plaque, buttons and skill strokes. The armies go to Troops and the
 * master skill to BattleManager as properties, while the army tips are placed directly as the last
 * child, in front of the rest.
 */
import { Align, Mask, Picture, ProgressBar, Sprite } from '@/engine';
import { BattleManager } from '@/modules/battle/BattleManager';
import { BattleView } from '@/modules/battle/BattleView';
import { GeneralSkillView } from '@/modules/battle/GeneralSkillView';
import { MilitaryBookView } from '@/modules/battle/MilitaryBookView';
import { StrengthBar } from '@/modules/battle/StrengthBar';
import { Troops } from '@/modules/battle/Troops';
import { INK, NewsPlace, Part, Plate, Rich, RoundButton, Text, Title } from '@/theme';
import army from './army';
import armyLeft from './army_left';
import armyTips from './army_tips_ui';
import masterSkill from './master_skill_ui';

type Side = 'left' | 'right';
/**
 * Direction outwards from the middle: 376 becomes -376 on the left. As a scale it is used negated,
 * so the left half shows a picture as drawn and the right half mirrors it.
 */
const sign = (side: Side) => (side === 'left' ? -1 : 1);

/**
 * Seats count from 1, as in pos_1 to pos_9, so Board takes 1 off before it divides.
 */
const SEATS = [1, 2, 3, 4, 5, 6, 7, 8, 9];
/** The files of a board from the far one: where they stand, how large their men are, how far out the front rank is. */
const FILES = [
  { y: 98, scale: 0.9, front: 150 },
  { y: -44, scale: 1, front: 190 },
  { y: -194, scale: 1.1, front: 186 },
] as const;
/**
 * Distance in x from one rank to the next one behind it, the same in the three files.
 */
const RANK = 166;

/** A side's board: ranks of three, the first one in front and its first seat far away. */
const Board = ({ side }: { side: Side }) => (
  <node name={`${side}_troops`}>
    <Troops _army={side === 'left' ? armyLeft : army} />
    {SEATS.map((seat) => {
      // Seat 1 gives rank 0 and file 0, seat 5 gives 1 and 1, seat 9 gives 2 and 2. Seats 1, 4 and
      // 7 thus stand behind one another.
      const [rank, file] = [Math.floor((seat - 1) / 3), (seat - 1) % 3];
      // The remainder lies between 0 and 2 and FILES has three entries, so the assertion holds
      // while seats start at 1.
      const { y, scale, front } = FILES[file]!;
      // Seat 5 stands 190 + 166 = 356 from the middle: at -356 on the left board, at 356 on the
      // right one.
      const x = sign(side) * (front + RANK * rank);
      // No two seats of a board share a z: the far file takes 0 to -2, the middle one 3 to 1, the
      // near one 6 to 4. A nearer file so covers a farther one, and within a file the front rank
      // covers those behind. With a factor below 3 the files would overlap in z.
      return <node name={`pos_${seat}`} x={x} y={y} scale={scale} z={file * 3 - rank} />;
    })}
  </node>
);

/** Bar for a side's soldiers, which ends towards the middle. */
const Strength = ({ side }: { side: Side }) => (
  <node name={`${side}_strength`} x={sign(side) * 376} y={-4}>
    <StrengthBar />
    <node name="gauge" scale={[-sign(side) * 0.82, 1]}>
      <Picture path="ui/scenes/battle/strengthWell" />
      <node name="bar" size={[400, 16]}>
        <Picture sizing="custom" path={`ui/scenes/battle/strength/${side}`} />
      </node>
      <ProgressBar progress={1} />
    </node>
    <Text name="count" size={19} outline={4} />
  </node>
);

/** The best general of a side stands for its lord. */
const Head = ({ side }: { side: Side }) => (
  <node name={`${side}_head`} size={[84, 84]} x={sign(side) * 590} y={0}>
    <node name="portrait" size={[72, 72]}>
      <Mask shape="ellipse" />
      <Part part={`ui/kit/rounds/${side === 'left' ? 'green' : 'red'}`} size={[84, 84]} />
      <node name="icon" size={[72, 72]} y={-2} scale={[-sign(side), 1]}>
        <Sprite sizing="custom" />
      </node>
    </node>
    <Part part="ui/kit/avatarRing" size={[84, 84]} />
  </node>
);

/** A military book, and what it does while it is open. */
const Book = ({ side }: { side: Side }) => (
  <node name={`${side}_book`} x={sign(side) * 182} y={12}>
    <MilitaryBookView
      _Frames={[1, 2, 3].map((book) => `images/MilitaryBook/book_${book}`)}
      _Star_Frames={['ui/kit/star', 'ui/kit/starEmpty']}
    />
    <RoundButton
      name="button"
      radius={23}
      click={side === 'left' ? 'touchLeftBookButton' : 'touchRightBookButton'}
      icon="images/MilitaryBook/book_1"
    />
    <Plate name="desc" size={[330, 150]} x={sign(side) * 30} y={-112}>
      <Text name="book_name" size={22} color={INK.heading} align="left" x={-148} y={48} />
      {[1, 2, 3, 4, 5].map((star) => (
        <node name={`star${star}`} x={-138 + star * 26 - 26} y={16}>
          <Sprite />
        </node>
      ))}
      <Rich name="skill" width={296} align="left" x={-148} y={-30} />
    </Plate>
  </node>
);

/** The stroke with a general's skill comes from the edge of the window; its text begins beside his bust. */
const Skill = ({ side }: { side: Side }) => (
  <node name={side}>
    <Align top={140} left={side === 'left' ? 0 : null} right={side === 'right' ? 0 : null} />
    <node name="band" active={false}>
      <node x={sign(side) * -330} scale={[-sign(side), 1]}>
        <Picture path={`ui/scenes/battle/stroke/${side}`} />
      </node>
      <node name="bust" size={[150, 150]} x={sign(side) * -150} y={22} scale={[-sign(side), 1]}>
        <Sprite sizing="custom" />
      </node>
      <Title name="name" size={66} x={sign(side) * -370} />
      <Title name="words" size={28} width={290} x={sign(side) * -374} y={-31} />
    </node>
  </node>
);

/**
 * Name, caption, colour, icon and handler name, unpacked by position in the loop below. With three
 * entries index * 86 - 86 gives -86, 0 and 86, a centred row; a fourth would need another offset.
 * The icons of effects and speed also stand in _btnIcon, at index 0 and 3.
 */
const BUTTONS = [
  ['effect_btn', '特效', 'dark', 'ui/scenes/battle/sign/effects', '_onEffectBtn'],
  ['speed_btn', '速度', 'green', 'ui/scenes/battle/speed/1', '_onSpeedBtn'],
  ['result_btn', '跳过', 'red', 'skip', '_onResultBtn'],
] as const;

/**
 * The title comes after the battle node, so its strip covers boards and effects. The buttons, the
 * skill field and both skill bands start inactive and stay unseen until switched on. A strength
 * bar is 400 * 0.82 = 328 long around 376, so it reaches from 212 to 540, where the name of its
 * side begins as well.
 */
export default (
  <node name="battle_view" size="full">
    <BattleView />
    <node name="bg">
      <Sprite />
    </node>
    <node name="battle" size="full">
      <BattleManager
        _btnIcon={['sign/effects', 'sign/plain', 'speed/2', 'speed/1'].map(
          (name) => `ui/scenes/battle/${name}`,
        )}
        _masterPrefab={masterSkill}
      />
      <Board side="left" />
      <Board side="right" />
      <node name="effects" />
      <node name="plates" />
      <node name="round" size={[208, 62]}>
        <Align top={9} />
        <Part part="ui/kit/titlePlaque" size={[208, 62]} />
        <Title text="第" size={32} x={-54} />
        <Title name="round_label" size={32} x={-19} width={38} />
        <Title text="回合" size={32} x={36} />
      </node>
      <node name="func_btn" size={[260, 100]} active={false}>
        <Align right={8} bottom={4} />
        {BUTTONS.map(([name, caption, colour, icon, click], index) => (
          <RoundButton
            name={name}
            colour={colour}
            caption={caption}
            icon={icon}
            click={click}
            x={index * 86 - 86}
            y={8}
          />
        ))}
      </node>
      <node name="general_skill" size="full">
        <GeneralSkillView />
        <node name="field" size={[1720, 968]} active={false}>
          <Sprite sizing="custom" />
        </node>
        <Skill side="left" />
        <Skill side="right" />
      </node>
    </node>
    <node name="title" size={[1280, 96]}>
      <Align top={0} />
      <node name="news" size={[560, 36]} y={-50}>
        <NewsPlace />
      </node>
      <Strength side="left" />
      <Strength side="right" />
      <Head side="left" />
      <Head side="right" />
      <Text name="left_name" size={22} outline={4} align="left" x={-540} y={26} />
      <Text name="right_name" size={22} outline={4} align="right" x={540} y={26} />
      <Book side="left" />
      <Book side="right" />
      <RoundButton name="atk_huyou" radius={22} icon="盾" x={-134} y={12} />
      <RoundButton name="def_huyou" radius={22} icon="盾" x={134} y={12} />
    </node>
    {armyTips}
  </node>
);
