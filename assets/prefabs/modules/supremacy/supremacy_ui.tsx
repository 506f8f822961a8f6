import {
  Button,
  Layout,
  Mask,
  Picture,
  type PrefabContent,
  type PrefabHandler,
  ScrollView,
  ToggleGroup,
} from '@/engine';
import { SupremacyTaskItem } from '@/modules/supremacy/SupremacyTaskItem';
import { SupremacyView } from '@/modules/supremacy/SupremacyView';
import {
  GoldButton,
  GreenButton,
  Heading,
  LoneFrame,
  Note,
  Part,
  Plate,
  Rich,
  ScrollArea,
  Stamp,
  Text,
  Value,
  Well,
} from '@/theme';
import rewardItem from './supremacy_reward_item';
import stageItem from './supremacy_stage_item';

/** The stage's panel, and the texts in it. */
const PANEL = [920, 594] as const;
/** The landscape of the stage is seen above what is told about it. */
const TOLD = 452;
const WIDTH = 860;
const LEFT = -WIDTH / 2;

interface BlockProps {
  name: string;
  title: string;
  height: number;
  z?: number;
  children: PrefabContent;
}

/** A section of the detail; contents are placed from its upper left corner. */
function Block({ name, title, height, z = 0, children }: BlockProps) {
  return (
    <node name={name} size={[WIDTH, height]} z={z}>
      <Heading text={title} width={WIDTH} y={height / 2 - 16} />
      <node name="body" x={LEFT + 16} y={height / 2 - 32}>
        {children}
      </node>
    </node>
  );
}

interface RewardsProps {
  name: string;
  take: string;
  finish: string;
  click: PrefabHandler;
}

function Rewards({ name, take, finish, click }: RewardsProps) {
  return (
    <>
      <node name={name} size={[0, 80]} anchor={[0, 0.5]} y={-48}>
        <Layout type="horizontal" fits spacing={14} />
      </node>
      <GoldButton
        name={take}
        text="领取"
        size={[140, 54]}
        x={750}
        y={-48}
        active={false}
        click={click}
      />
      <Stamp name={finish} text="已领取" x={750} y={-48} active={false} />
    </>
  );
}

/** Where the names of the first players stand. */
const PLAYERS = [0, 1, 2].map(
  (index) => `detail/view/content/firstBlock/body/playersArea/player_${index}`,
);

export default (
  <node name="supremacy_ui" size={[1224, 568]}>
    <SupremacyView _stagePrefab={stageItem} />
    <LoneFrame />
    <Well size={[276, 594]} x={-462} y={25} />
    <ScrollArea name="list" size={[260, 506]} x={-462} y={57}>
      <ToggleGroup check="onTaskToggle" />
    </ScrollArea>
    <GreenButton
      small
      name="rules"
      text="规则"
      size={[150, 50]}
      x={-462}
      y={-234}
      click="onRules"
    />

    <node name="task" size={PANEL} x={146} y={25}>
      <SupremacyTaskItem _rewardPrefab={rewardItem} _firstPlayers={PLAYERS} />
      <node size={[PANEL[0] - 14, PANEL[1] - 14]}>
        <Mask />
        <node name="background" size={[968, 544]} y={165}>
          <Picture sizing="custom" />
        </node>
        <Part part="ui/kit/panelPlain" size={[PANEL[0], TOLD + 20]} y={(TOLD - PANEL[1]) / 2} />
      </node>
      <Part part="ui/kit/pictureFrame" size="full" />
      <node name="title" x={-370} y={218} scale={1.4}>
        <Picture />
      </node>
      <Plate size={[250, 36]} x={310} y={258}>
        <Value name="leftTime" width={230} shrink />
      </Plate>
      <ScrollArea name="detail" size={[WIDTH, 440]} y={-69} spacing={8}>
        <Block name="functions" title="阶段目标" height={98}>
          <Text name="target" align="left" y={-18} />
          <Rich name="newFunction" align="left" width={820} y={-48} />
        </Block>
        <Block name="firstBlock" title="首通奖励" height={160}>
          <Rewards name="firstRewards" take="firstTake" finish="firstFinish" click="onTakeFirst" />
          <node name="playersArea" size={[830, 40]} x={415} y={-110} active={false}>
            <Note text="最先达成" align="left" x={-415} />
            {[0, 1, 2].map((index) => (
              <Text
                name={`player_${index}`}
                align="left"
                width={196}
                shrink
                x={-310 + index * 210}
              />
            ))}
            <Part part="ui/kit/arrow" scale={0.6} angle={-90} x={390} />
            <Button click="onFirstPlayers" pressScale={1} />
          </node>
          <Part
            part="ui/kit/panelPlain"
            name="fullList"
            size={[836, 164]}
            x={414}
            y={-214}
            active={false}
          >
            <ScrollView />
            <node name="view" size={[790, 132]}>
              <Mask />
              <node name="content" size={[790, 0]} anchor={[0.5, 1]} y={66}>
                <Layout type="rows" fits spacing={6} />
              </node>
            </node>
          </Part>
          <node name="nameTemplate" size={[190, 36]} active={false}>
            <Text width={186} shrink />
          </node>
        </Block>
        <Block name="serverBlock" title="全服奖励" height={160} z={1}>
          <Rewards
            name="serverRewards"
            take="serverTake"
            finish="serverFinish"
            click="onTakeServer"
          />
          <node name="conditionRow" y={-110}>
            <Note text="达成条件" align="left" />
            <Text name="condition" align="left" width={680} shrink x={105} />
          </node>
        </Block>
      </ScrollArea>
      <Part part="ui/kit/triangle" name="promptUp" scale={[1, -1]} y={150} active={false} />
      <Part part="ui/kit/triangle" name="promptDown" y={-286} active={false} />
    </node>
  </node>
);
