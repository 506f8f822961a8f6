/*
 * Lays out the whole screen of the fight against the demon: the battlefield with demon, soldiers
 * and lords in the middle, and groups of buttons along the edges. Places on the battlefield are
 * written as points of the screen and converted by onScreen, or by fromDemon for what hangs on the
 * demon. Soldiers come from two tables, which make both their nodes and the paths by which
 * BossMovie finds them. The edge groups hold on to the borders, while the battlefield counts from
 * the middle.
 */
import { MultiMovieUnit } from '@/core/common/MultiMovieUnit';
import { onScreen } from '@/core/common/onScreen';
import { Speaker } from '@/core/common/Speaker';
import { Align, BlockInput, RichText } from '@/engine';
import { Mark } from '@/modules/knight_tower/TowerNodes';
import { BossMovie } from '@/modules/world_boss/BossMovie';
import { DemonFigure } from '@/modules/world_boss/DemonFigure';
import { DemonStage } from '@/modules/world_boss/DemonStage';
import { LordsCharge } from '@/modules/world_boss/LordsCharge';
import { WorldBossView } from '@/modules/world_boss/WorldBossView';
import {
  GreatLetters,
  INK,
  Part,
  Pulse,
  RedDot,
  RoundButton,
  SpeechBubble,
  StepButton,
  Text,
  Title,
} from '@/theme';
import { Pic } from '@/theme/Pic';
import ranking from './world_boss_rank_ui';
import rider from './world_boss_rider';

/** The middle of the demon; what belongs to him counts from there. */
const DEMON = onScreen(560, 344);
/**
 * Converts a point of the screen to a place within the node "boss". Children of that node need
 * this, since their places count from the demon and not from the screen.
 */
const fromDemon = (x: number, y: number) => {
  const place = onScreen(x, y);
  // Both points have passed through onScreen, so their difference is in the node's own units; the
  // point (560, 344) gives 0, 0.
  return { x: place.x - DEMON.x, y: place.y - DEMON.y };
};
/** Riders who charge, and others who wait; x and y: their hooves. */
const CHARGING = [
  [262, 536],
  [142, 572],
  [290, 612],
] as const;
/**
 * A new entry adds a node and its path in _standers at once. Names count from 1, so the four
 * entries become soldierStand1 to soldierStand4.
 */
const STANDING = [
  [862, 560],
  [940, 546],
  [918, 606],
  [994, 592],
] as const;
/**
 * Used twice: for the Mark nodes and for the names mark_0 to mark_2 that DemonStage gets. Unlike
 * the soldiers, marks count from 0.
 */
const MARKS = [0, 1, 2];

/**
 * Places a soldier by his hooves. The figure is in a child called "container", because the paths
 * given to BossMovie end in /container; renaming it breaks them.
 */
const Men = ({ name, at: [x, y] }: { name: string; at: readonly [number, number] }) => (
  <node name={name} {...onScreen(x, y)}>
    <node name="container">
      <MultiMovieUnit />
    </node>
  </node>
);

/**
 * Edge groups have size 0 and stick to a border, so their children's places are distances from it:
 * btn_exit is 46 from the left and 44 from the top. top_center holds on to the same corner as
 * top_left, so btn_desc at x 122 stands beside the exit. At the bottom right x is negative, to
 * lead back into the screen. The halo and btn_fight share one place, as do the step button's label
 * panel and its number in height; the red dot sits 22 right of and above the middle of btn_reward.
 */
export default (
  <node name="world_boss_view" size="full">
    <WorldBossView _rankUI={ranking} />
    <BlockInput />
    <Pic name="bg" path="ui/scenes/boss/land" size={[1600, 900]} />
    <node name="mvNode">
      <BossMovie
        _chargers={CHARGING.map((_, index) => `soldier${index + 1}/container`)}
        _standers={STANDING.map((_, index) => `soldierStand${index + 1}/container`)}
      />
      <node name="boss" {...DEMON}>
        <DemonStage _marks={MARKS.map((mark) => `mark_${mark}`)} />
        <node name="figure">
          <DemonFigure />
        </node>
        <Pic path="ui/scenes/boss/dust" size={[1280, 400]} {...fromDemon(640, 440)} />
        <node name="container">
          <MultiMovieUnit />
        </node>
        <Part part="ui/kit/titlePlaque" name="labelBox" size={[300, 58]} {...fromDemon(560, 606)}>
          <Title name="name" size={38} x={-40} y={1} />
          <Text name="lv" size={24} color={INK.gold} x={62} />
        </Part>
        {MARKS.map((mark) => (
          <Mark mark={mark} />
        ))}
        <GreatLetters name="own_hurt" size={76} y={30} active={false} />
        <node name="speech" x={232} y={132}>
          <Speaker />
          <SpeechBubble name="bubble" size={[300, 92]} />
        </node>
      </node>
      {STANDING.map((at, index) => (
        <Men name={`soldierStand${index + 1}`} at={at} />
      ))}
      {CHARGING.map((at, index) => (
        <Men name={`soldier${index + 1}`} at={at} />
      ))}
      <node name="lords">
        <LordsCharge _riderPrefab={rider} />
      </node>
    </node>

    <node name="top_left" size={[0, 0]}>
      <Align left={0} top={0} />
      <RoundButton name="btn_exit" radius={29} icon="离开" caption="#2459#" x={46} y={-44} />
    </node>
    <node name="top_center" size={[0, 0]}>
      <Align left={0} top={0} />
      <RoundButton name="btn_desc" radius={24} icon="说明" x={122} y={-44} />
    </node>
    <node name="bottom_left" size={[0, 0]}>
      <Align left={0} bottom={0} />
      <RoundButton name="btn_general" colour="blue" icon="武将" caption="#6189#" x={52} y={60} />
      <RoundButton
        name="btn_majesty"
        colour="purple"
        icon="upgrade"
        caption="#playerinfo.accname#"
        x={136}
        y={60}
      />
      <RoundButton name="btn_save" colour="green" icon="任务" caption="#2967#" x={220} y={60} />
      <RoundButton name="btn_reward" colour="red" icon="宝箱" caption="#1701#" x={304} y={60} />
      <RedDot name="reward_redpoint" x={326} y={82} />
    </node>
    <node name="bottom_center" size={[0, 0]}>
      <Align bottom={0} />
      <Part part="ui/kit/panelPlain" size={[470, 58]} x={-40} y={46} />
      <node name="skill_text" x={-40} y={46}>
        <RichText fontSize={20} />
      </node>
    </node>
    <node name="bottom_right" size={[0, 0]}>
      <Align right={0} bottom={0} />
      <Pic name="halo" path="ui/scenes/boards/blaze" size={[300, 300]} x={-90} y={100}>
        <Pulse />
      </Pic>
      <RoundButton
        name="btn_fight"
        radius={74}
        icon="征战"
        caption="#crossBattle.fight#"
        x={-90}
        y={100}
      />
      <RoundButton
        name="btn_auto"
        radius={29}
        colour="blue"
        icon="快进"
        caption="#dialog.tavern.auto#"
        x={-212}
        y={140}
      />
      <Part part="ui/kit/panelPlain" size={[216, 58]} x={-304} y={46}>
        <Text text="#levy.left#" color={INK.sand} x={-48} />
      </Part>
      <Text name="time_lb" size={28} color={INK.gold} x={-284} y={46} />
      <StepButton name="btn_add" part="stepPlus" x={-228} y={46} />
    </node>
  </node>
);
