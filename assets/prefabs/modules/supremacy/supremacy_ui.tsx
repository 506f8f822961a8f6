/*
 * Lays out the supremacy screen, with a sideways scroll of stages above three panels about one
 * stage. The root carries both SupremacyView, which receives the stage prefab, and
 * SupremacyTaskItem, which receives the reward prefab and the paths of three name texts. Those
 * paths are plain strings that run through the node names set below, so renaming a node on the way
 * means changing PLAYERS too. Clicks and toggles are also tied to their handlers by name. Several
 * nodes share a place and start hidden, such as the finished stamps, the empty-list text and the
 * players area, leaving the choice between them to runtime.
 */
import { onPage } from '@/core/common/onPage';
import {
  Button,
  Layout,
  Mask,
  Picture,
  type PrefabContent,
  ScrollView,
  Sprite,
  ToggleGroup,
} from '@/engine';
import { HistoryScroll } from '@/modules/supremacy/HistoryScroll';
import { SupremacyTaskItem } from '@/modules/supremacy/SupremacyTaskItem';
import { SupremacyView } from '@/modules/supremacy/SupremacyView';
import {
  Bar,
  BarText,
  GoldButton,
  GreenButton,
  Heading,
  INK,
  LoneFrame,
  Note,
  Part,
  Plate,
  Rich,
  ScrollArea,
  Seal,
  Stamp,
  Text,
  Value,
  Wave,
  Well,
} from '@/theme';
import { Pic } from '@/theme/Pic';
import rewardItem from './supremacy_reward_item';
import stageItem from './supremacy_stage_item';

/**
 * Folder prefix that must keep its closing slash, since file names are appended directly:
 * `${SCENE}silk` gives ui/scenes/supremacy/silk.
 */
const SCENE = 'ui/scenes/supremacy/';
/**
 * Size of both the hall picture and the scroll area over it. They also share the point onPage(640,
 * 205), so the scroll's window covers its backdrop exactly; the roller is 256 high to match.
 */
const ARCHIVE = [1232, 256] as const;
/**
 * Size of one panel. Three panels with the layout's spacing of 8 take 3 * 400 + 2 * 8 = 1216,
 * which fits the 1224 of the detail node, so a wider panel or a fourth one would run past it. The
 * full list of players is shifted by WIDTH + 8 = 408, one panel and one gap, so it lands squarely
 * on the server reward panel; a change of spacing must be repeated there.
 */
const [WIDTH, HEIGHT] = [400, 346];
/** Left edge of texts and rewards in a panel. */
const LEFT = -182;

/**
 * Inputs of one panel. The panel hangs at y = -HEIGHT / 2 because its parent, content, has its
 * anchor at the top edge: with a height of 346 the centre falls at -173 and the panel fills the
 * content from top to bottom.
 */
interface BlockProps {
  /**
   * Becomes the node name, and so a step in lookup paths. With firstBlock, a player's text is
   * found at task/detail/view/content/firstBlock/body/playersArea/player_0.
   */
  name: string;
  /**
   * Heading text, placed at y = 148 beside the body node and not in it, so clearing or hiding the
   * body leaves the heading in place.
   */
  title: string;
  /**
   * Defaults to 0; the server reward panel passes 1, which sets it apart from its two neighbours.
   */
  z?: number;
  /**
   * Placed inside the extra node named body, so paths to these children need that step. Their
   * coordinates count from the panel's centre, where LEFT = -182 leaves 18 units to the edge at
   * -200.
   */
  children: PrefabContent;
}

/** Panel below the scroll. */
const Block = ({ name, title, z = 0, children }: BlockProps) => (
  <Well name={name} size={[WIDTH, HEIGHT]} y={-HEIGHT / 2} z={z}>
    <Heading text={title} width={376} y={148} />
    <node name="body">{children}</node>
  </Well>
);

/**
 * Row of rewards that starts with no width and has its anchor on the left, so it grows to the
 * right from LEFT as items are added. Three 80-unit items with gaps of 6 take 252 and end at -182
 * + 252 = 70, just before the first-clear button, whose left edge is at 130 - 52 = 78. A fourth
 * item would run under that button.
 */
const Rewards = ({ name }: { name: string }) => (
  <node name={name} size={[0, 80]} anchor={[0, 0.5]} x={LEFT} y={84}>
    <Layout type="horizontal" fits spacing={6} />
  </node>
);

/** Selected stage: its land with the opponent. */
const OpenLeaf = () => (
  <node name="open" size={[384, 172]}>
    <Pic name="silk" path={`${SCENE}silk`} size={[384, 172]} />
    <node name="background" size={[384, 172]}>
      <Picture sizing="custom" />
    </node>
    <node name="foe" size={[212, 190]} anchor={[0.5, 0]} x={92} y={-86}>
      <Sprite sizing="custom" />
      <Wave of="scaleY" />
    </node>
    <Part part="ui/kit/pictureFrame" size={[400, 188]} />
    <node name="title" size={[166, 91]} x={-102} y={42}>
      <Picture sizing="custom" />
    </node>
    <Text name="stageName" size={20} outline={4} width={190} shrink x={-94} y={-18} />
    <Plate name="running" size={[172, 32]} x={-96} y={-56}>
      <Value name="leftTime" size={19} width={160} shrink />
    </Plate>
    <Stamp name="over" text="已完成" size={[104, 44]} x={-102} y={-56} active={false} />
  </node>
);

/** Places of the first players' names. */
const PLAYERS = [0, 1, 2].map(
  (index) => `task/detail/view/content/firstBlock/body/playersArea/player_${index}`,
);

/** History is a hand scroll that the whole server pushes on; below it stands what a stage asks and gives. */
export default (
  <node name="supremacy_ui" size={[1224, 568]}>
    <SupremacyView _stagePrefab={stageItem} />
    <SupremacyTaskItem _rewardPrefab={rewardItem} _firstPlayers={PLAYERS} />
    <LoneFrame />
    <Pic path={`${SCENE}hall`} size={ARCHIVE} {...onPage(640, 205)} />
    <ScrollArea name="list" horizontal layout={null} size={ARCHIVE} {...onPage(640, 205)}>
      <ToggleGroup check="onTaskToggle" />
      <HistoryScroll />
      <Pic name="paper" path={`${SCENE}silk`} size={[100, 204]} anchor={[0, 0.5]} y={4} />
      <OpenLeaf />
      <node name="roller" z={1}>
        <Pic path={`${SCENE}roller`} size={[190, 256]}>
          <Wave of="x" by={1.6} every={4} />
        </Pic>
      </node>
    </ScrollArea>

    <node name="task" {...onPage(640, 518)}>
      <node name="detail" size={[1224, HEIGHT]}>
        <ScrollView />
        <node name="view" size="full">
          <node name="content" size={[0, HEIGHT]} anchor={[0.5, 1]} y={HEIGHT / 2}>
            <Layout type="horizontal" fits spacing={8} />
            <Block name="functions" title="阶段目标">
              <Text name="target" align="left" width={364} shrink x={LEFT} y={108} />
              <Bar name="goal" width={364} height={20} y={76} />
              <BarText name="share" y={76} />
              <Heading text="开启" width={376} y={32} />
              <Rich
                name="newFunction"
                align="left"
                anchor={[0, 1]}
                width={364}
                lineHeight={31}
                x={LEFT}
                y={8}
              />
              <GreenButton
                small
                name="rules"
                text="规则"
                size={[140, 50]}
                y={-132}
                click="onRules"
              />
            </Block>
            <Block name="firstBlock" title="首通奖励">
              <Rewards name="firstRewards" />
              <GoldButton
                small
                name="firstTake"
                text="领取"
                size={[104, 50]}
                x={130}
                y={84}
                click="onTakeFirst"
              />
              <Stamp name="firstFinish" text="已领取" x={130} y={84} active={false} />
              <Note text="最先达成" size={20} align="left" x={LEFT} y={18} />
              <Text
                name="nobody"
                text="虚位以待"
                size={24}
                color={INK.dim}
                y={-68}
                active={false}
              />
              <node name="playersArea" size={[364, 132]} y={-74} active={false}>
                {[0, 1, 2].map((index) => (
                  <>
                    <Seal text={'壹贰叁'[index]} x={LEFT + 14} y={42 - 42 * index} />
                    <Text
                      name={`player_${index}`}
                      align="left"
                      width={270}
                      shrink
                      x={LEFT + 38}
                      y={42 - 42 * index}
                    />
                  </>
                ))}
                <Part part="ui/kit/arrow" name="more" scale={0.7} x={164} />
                <Button click="onFirstPlayers" pressScale={1} />
              </node>
              <Part
                part="ui/kit/panelPlain"
                name="fullList"
                size={[WIDTH, HEIGHT]}
                x={WIDTH + 8}
                active={false}
              >
                <ScrollView />
                <Heading text="最先达成" width={376} y={140} />
                <node name="view" size={[WIDTH - 28, 270]} y={-22}>
                  <Mask />
                  <node name="content" size={[WIDTH - 28, 0]} anchor={[0.5, 1]} y={135}>
                    <Layout type="rows" fits spacing={6} />
                  </node>
                </node>
              </Part>
              <node name="nameTemplate" size={[180, 36]} active={false}>
                <Text width={176} shrink />
              </node>
            </Block>
            <Block name="serverBlock" title="全服奖励" z={1}>
              <Rewards name="serverRewards" />
              <node name="conditionRow" x={LEFT} y={18}>
                <Note text="达成条件" size={20} align="left" />
                <Text name="condition" align="left" width={364} shrink y={-34} />
              </node>
              <GoldButton
                name="serverTake"
                text="领取"
                size={[220, 62]}
                y={-114}
                click="onTakeServer"
              />
              <Stamp name="serverFinish" text="已领取" size={[120, 50]} y={-114} active={false} />
            </Block>
          </node>
        </node>
      </node>
      <Part part="ui/kit/triangle" name="promptUp" scale={[1, -1]} y={166} active={false} />
      <Part part="ui/kit/triangle" name="promptDown" y={-166} active={false} />
    </node>
  </node>
);
