/*
 * Composes the main screen of the holy battle: a wide map that scrolls sideways, with guards and
 * the player's men on it, and fixed panels and round buttons above it. The controllers sit on
 * nodes of this tree and receive their parts as paths relative to their own node, so a renamed or
 * moved node has to be changed in its path too. `HolyBattleView` at the root reaches the map
 * content and its sheets, while the panels for the kinds of guards and for the spirit have
 * controllers of their own. Clicks name their handlers by string.
 */
import { MultipleEffect } from '@/core/common/MultipleEffect';
import { Align, BlockInput, Button, ScrollView, Sprite } from '@/engine';
import { Soldier } from '@/modules/battle/Soldier';
import { HolyBattleBuffPanel } from '@/modules/holy_battle/HolyBattleBuffPanel';
import { HolyBattleLeftPanel } from '@/modules/holy_battle/HolyBattleLeftPanel';
import { HolyBattleMen } from '@/modules/holy_battle/HolyBattleMen';
import { HolyBattleView } from '@/modules/holy_battle/HolyBattleView';
import { POSTS, postOf } from '@/modules/holy_battle/postOf';
import { Heading, Note, Part, RedDot, Rich, RoundButton, Text, TitlePlaque, Value } from '@/theme';
import { Pic } from '@/theme/Pic';
import post from './holy_battle_map_enemy';

/**
 * Pieces of the background, laid side by side from the left edge. Sheet 0 has its middle at 480,
 * sheet 1 at 1440. They carry no picture here; `HolyBattleView` gets their paths as `_spMapBGs`.
 */
const SHEETS = [0, 1, 2, 3];
const SHEET = [960, 720] as const;
/**
 * Four sheets of 960 give a content 3840 wide and 720 high.
 */
const MAP = [SHEETS.length * SHEET[0], SHEET[1]] as const;
/** Guards on this side of the way are nearer. */
const NEAR = 1.12;
/**
 * The even places 2, 4, 6 and so on. `POSTS` has to be even: with 5 the length 2.5 is cut to 2,
 * which gives places 2 and 4 here, 1 and 3 below, and no node for place 5.
 */
const FAR_POSTS = Array.from({ length: POSTS / 2 }, (_, index) => 2 * index + 2);
/**
 * The odd places, each one less than its far partner. Their nodes come after the men in the tree,
 * and the far ones before them, so the men pass between the two sides.
 */
const NEAR_POSTS = FAR_POSTS.map((place) => place - 1);
/** The player's men are a little larger than in battle. Where they stand on the way, seen from the guard before them. */
const MAN = 1.1;
/**
 * Ordered from far to near by the second number, which is measured down from the top of the map,
 * so that a nearer man comes later and covers the one behind him. Both numbers are divided by
 * `MAN` when placed, because the parent node enlarges them again: 492 becomes (360 - 492) / 1.1 =
 * -120, which shows as -132 on the map.
 */
const MEN = [
  [-160, 492],
  [-214, 506],
  [-112, 512],
  [-166, 532],
] as const;

/** The kinds of guards, by the pictures of their badges. */
const KINDS = [3, 4, 5, 1, 2];
/**
 * Lines of the spirit panel; they stand at 22, -12 and -46 in the tip, and their names `line_0` to
 * `line_2` are what `HolyBattleBuffPanel` receives.
 */
const LINES = [0, 1, 2];

/**
 * An empty node that marks the place of a guard; the guard's prefab goes to `HolyBattleView`
 * separately. `postOf` gives y from the top of the map, while nodes count from its middle upwards,
 * hence 360 - y. Odd places are on the near side and are enlarged.
 */
const Post = ({ place }: { place: number }) => {
  const [x, y] = postOf(place);
  return (
    <node name={`nodeEnemy${place}`} scale={place % 2 ? NEAR : 1} x={x} y={SHEET[1] / 2 - y} />
  );
};

/** The spirit way, 3840 wide; its places are measured from its left edge. */
const Way = () => (
  <node name="svMap" size={[1280, 720]}>
    <ScrollView horizontal vertical={false} />
    <node name="view" size="full">
      <node name="content" size={MAP} anchor={[0, 0.5]} x={-640}>
        {SHEETS.map((sheet) => (
          <node name={`sheet_${sheet}`} size={SHEET} x={SHEET[0] * (sheet + 0.5)}>
            <Sprite sizing="custom" />
          </node>
        ))}
        {FAR_POSTS.map((place) => (
          <Post place={place} />
        ))}
        <node name="men" scale={MAN} active={false}>
          <HolyBattleMen _men={MEN.map((_, index) => `man_${index}`)} />
          {MEN.map(([x, y], index) => (
            <node
              name={`man_${index}`}
              anchor={[0.5, 0.174]}
              x={x / MAN}
              y={(SHEET[1] / 2 - y) / MAN}
            >
              <Sprite />
              <MultipleEffect />
              <Soldier />
            </node>
          ))}
        </node>
        {NEAR_POSTS.map((place) => (
          <Post place={place} />
        ))}
      </node>
    </node>
  </node>
);

/**
 * Panel on the left with one row for each kind of guard. The row number and the badge number
 * differ: the click passes the row counted from 1, so the first row, with badge 3, sends 1.
 * Reordering `KINDS` therefore changes the pictures but not what a click sends. Rows are 64 high
 * in steps of 66, from 110 down to -154, which just fits the panel's height of 388.
 */
const Kinds = () => (
  <Part part="ui/kit/panelPlain" name="kinds" size={[178, 388]} y={58}>
    <Align left={12} />
    <HolyBattleLeftPanel
      _rows={KINDS.map((_, index) => `kind_${index}`)}
      _names={KINDS.map((_, index) => `kind_${index}/name`)}
      _counts={KINDS.map((_, index) => `kind_${index}/count`)}
    />
    <Heading text="守军" width={150} y={161} />
    {KINDS.map((badge, index) => (
      <node name={`kind_${index}`} size={[166, 64]} y={110 - index * 66}>
        <Pic path={`images/HolyBattle/ui_d_1044_${badge}`} size={[47, 58]} x={-53} />
        <Text name="name" size={19} align="left" x={-24} y={13} width={100} shrink />
        <Note text="尚存" size={19} align="left" x={-24} y={-14} />
        <Value name="count" size={22} align="left" x={24} y={-13} />
        <Button click={`onTouchBar:${index + 1}`} />
      </node>
    ))}
  </Part>
);

/** The spirit of the player's men: a button, and what it tells. */
const Spirit = () => (
  <node name="spirit" size="full">
    <HolyBattleBuffPanel _rtBuff={LINES.map((line) => `panel/tip/line_${line}`)} />
    <RoundButton
      name="btnSpirit"
      colour="purple"
      radius={29}
      icon="士气"
      caption="战意"
      click="onClickOpen"
    >
      <Align right={19} top={105} />
    </RoundButton>
    <node name="panel" size="full">
      <Button click="onClickClose" pressScale={1} />
      <Part part="ui/kit/panelPlain" name="tip" size={[240, 168]}>
        <Align right={92} top={60} />
        <Note text="每破两名守卫涨一分" size={20} y={58} />
        {LINES.map((line) => (
          <Rich name={`line_${line}`} size={22} y={22 - line * 34} />
        ))}
      </Part>
    </node>
  </node>
);

/**
 * The map comes before the head, the buttons and the panels, so that these lie over it. `Spirit`
 * stands last because its open panel has a button as large as the screen: a tap beside the tip
 * closes it instead of reaching the buttons below.
 */
export default (
  <node name="holy_battle_view" size="full">
    <HolyBattleView
      _prefabEnemy={post}
      _spMap="svMap/view/content"
      _spMapBGs={SHEETS.map((sheet) => `svMap/view/content/sheet_${sheet}`)}
    />
    <BlockInput />
    <Way />
    <node name="head" size={[264, 56]}>
      <Align top={16} />
      <TitlePlaque text="圣战" />
    </node>
    <RoundButton name="btnClose" radius={29} icon="exit" caption="离开" click="onClickClose">
      <Align left={17} top={15} />
    </RoundButton>
    <RoundButton name="btnExplain" radius={24} icon="说明" click="onClickExplain">
      <Align left={88} top={20} />
    </RoundButton>
    <Kinds />
    <RoundButton
      name="btnReward"
      colour="red"
      radius={29}
      icon="宝箱"
      caption="奖励"
      click="onClickReward"
    >
      <Align right={19} top={17} />
      <RedDot name="spRewardRedPoint" x={22} y={20} active={false} />
    </RoundButton>
    <RoundButton
      name="btnGeneral"
      colour="blue"
      radius={29}
      icon="武将"
      caption="武将"
      click="onClickGeneral"
    >
      <Align right={19} top={193} />
    </RoundButton>
    <RoundButton
      name="btnStrategy"
      colour="green"
      radius={29}
      icon="upgrade"
      caption="主公"
      click="onClickStrategy"
    >
      <Align right={19} top={281} />
    </RoundButton>
    <Spirit />
  </node>
);
