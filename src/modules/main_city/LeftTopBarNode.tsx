/*
 * Lays out the strip along the top of the screen: name and VIP tag, portrait with level, power,
 * date, mail, resource chips, world buttons, war news and, on request, a task tip. It holds no
 * game logic itself. Components such as LeftTopBar, CountryWarTips and NewTaskTips sit on the
 * nodes, and clicks are strings that name a handler, with an argument after the colon where one is
 * given. Texts such as the player's name start without content, so the node names matter to
 * whatever fills them.
 */
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { Align, Button, Layout, Mask, Sprite } from '@/engine';
import { NewTaskTips } from '@/modules/new_task/NewTaskTips';
import {
  INK,
  KitSprite,
  Note,
  Part,
  RedDot,
  ResourceChip,
  RoundButton,
  Seal,
  Text,
  Title,
  Value,
} from '@/theme';
import { FitAround } from '@/theme/FitAround';
import { CountryWarTips } from './CountryWarTips';
import { LeftTopBar } from './LeftTopBar';

/**
 * These kinds go both into the click strings and into the picture paths of the chips. A kind of 3,
 * for example, would give `onMore:3` and `images/common/icon/res_3`, so a new kind needs a picture
 * of that name.
 */
const { FOOD, MILITARY, COIN, GOLD, ORDERS } = REWARD_GOODS_TYPE;

/** The name of each resource's node, its kind, and what its plus does. */
const RESOURCES = [
  ['geste', MILITARY, `onMore:${MILITARY}`],
  ['food', FOOD, `onMore:${FOOD}`],
  ['money', COIN, `onMore:${COIN}`],
  ['gold', GOLD, `onMore:${GOLD}`],
  ['military', ORDERS, 'onOpen:BUY_ORDER_VIEW'],
] as const;

interface LeftTopBarProps {
  /**
   * Left out, it counts as false, and the tree then has no `task_btn` node at all, not merely a
   * hidden one.
   */
  hasTasks?: boolean;
  /** Position of the button for the other world. */
  wayAt?: readonly [x: number, y: number];
}

/** The bar along the upper edge as the menus hold it. Its origin is the upper left corner of the screen. */
export function LeftTopBarNode({ hasTasks = false, wayAt: [x, y] = [48, -224] }: LeftTopBarProps) {
  // With the origin at the upper left, y runs negative downwards: the name row lies at -34, and
  // power, calendar and mail at -73. `new_btn` and `old_btn` share one place and one handler, so
  // they cover each other unless one of them is hidden.
  return (
    <node name="leftTopBar" size={[1280, 130]} anchor={[0, 1]}>
      <Align left={0} right={0} top={0} clearsNotch />
      <LeftTopBar />
      <Part
        part="ui/kit/nameBand"
        name="name_band"
        size={[230, 40]}
        anchor={[0, 0.5]}
        x={92}
        y={-34}
      >
        <FitAround around="title" room={66} />
      </Part>
      <node name="title" size={[0, 30]} anchor={[0, 0.5]} x={120} y={-34}>
        <Layout type="horizontal" fits spacing={10} />
        <Text name="name" size={22} width={190} shrink outline={3} />
        <Part part="ui/kit/goldTag" name="vip_btn" size={[60, 28]}>
          <Button click="onOpen:PAY_VIEW" />
          <Text name="vip_level" size={18} width={58} shrink color={0x5a2d10} />
        </Part>
      </node>
      <Part
        part="ui/kit/heading"
        name="power_btn"
        size={[206, 32]}
        anchor={[0, 0.5]}
        x={96}
        y={-73}
      >
        <Button click="onOpen:RANK_POWER_VIEW" />
        <Title text="战力" size={24} x={48} />
        <Value name="power" size={23} width={124} shrink align="left" outline={4} x={76} />
      </Part>
      <PlayerIcon />
      <Calendar />
      <RoundButton
        name="mail_btn"
        radius={18}
        icon="邮件"
        click="onOpen:ALL_MAIL_VIEW"
        x={424}
        y={-73}
      >
        <RedDot x={14} y={14} active={false} />
      </RoundButton>
      <node name="resources" size={[0, 34]} anchor={[1, 0.5]}>
        <Align right={28} top={14} />
        <Layout type="horizontal" fits spacing={14} />
        {RESOURCES.map(([name, kind, more]) => (
          <ResourceChip name={name} picture={`images/common/icon/res_${kind}`} onAdd={more} />
        ))}
      </node>
      {hasTasks && <TaskTip />}
      <RoundButton
        name="new_btn"
        colour="red"
        radius={29}
        icon="城池"
        caption="国战"
        click="onWorldBtn"
        x={x}
        y={y}
      />
      <RoundButton
        name="old_btn"
        radius={29}
        icon="返回"
        caption="归乡"
        click="onWorldBtn"
        x={x}
        y={y}
      />
      <WarTips />
    </node>
  );
}

function PlayerIcon() {
  // The pictures are larger (96 and 92) than the masked node (86), so the ellipse cuts them
  // without leaving gaps at its rim. Ring, experience arc and level plate are siblings of that
  // node and therefore stay uncut.
  return (
    <node name="player_icon_node" size={[100, 100]} x={60} y={-60}>
      <Button click="onOpen:ROLE_ATTR_VIEW" />
      <node name="player_icon" size={[86, 86]}>
        <Mask shape="ellipse" />
        <Part part="ui/kit/rounds/green" size={[96, 96]} />
        <node name="icon" size={[92, 92]}>
          <Sprite sizing="custom" />
        </node>
      </node>
      <Part part="ui/kit/avatarRing" />
      <node name="player_mask" size={[100, 100]}>
        <node name="exp_bar" size={[100, 100]}>
          <KitSprite part="ui/kit/expArc" fillFrom="clock" />
        </node>
      </node>
      <Part part="ui/kit/levelPlate" name="level_btn" size={[118, 24]} y={-46}>
        <Button click="onOpen:OPEN_LEVEL_FUNC_VIEW" />
        <Text name="level" size={17} width={109} shrink />
      </Part>
      <RedDot x={36} y={36} active={false} />
    </node>
  );
}

function Calendar() {
  // An anchor of 0.2 on a width of 80 puts the origin 16 units from the left edge, so the
  // clickable area reaches from 302 to 382 in the bar and takes in both the seal and the year.
  return (
    <node name="calendar" size={[80, 40]} anchor={[0.2, 0.5]} x={318} y={-73}>
      <Button click="onSeason" />
      <Seal name="season_btn" label="season" text="春" />
      <Text name="year" size={18} outline={4} align="left" x={20} />
    </node>
  );
}

/** The news of a war runs over the band from right to left, beside the buttons of the activities. */
function WarTips() {
  // The component sits on the outer node, which stays active, while the band inside starts hidden.
  // The mask on the band cuts off the text where it runs past the ends.
  return (
    <node name="war_tips" size={[360, 36]}>
      <Align left={300} top={106} />
      <CountryWarTips />
      <Part part="ui/kit/chip" name="country_war_bg" size={[360, 36]} active={false}>
        <Mask />
        <Text name="lb_country_war_tips" text="#newWorld.war.tips#" size={22} color={INK.gold} />
      </Part>
    </node>
  );
}

function TaskTip() {
  // The tip is 54 high around y -152, so it ends at -179. The world button at its default place
  // reaches up to -224 + 29 = -195, which leaves 16 units between them; keep this in mind when
  // moving either.
  return (
    <Part part="ui/kit/chip" name="task_btn" size={[250, 54]} anchor={[0, 0.5]} x={12} y={-152}>
      <NewTaskTips />
      <Button click="onOpen:NEW_TASK_VIEW" />
      <Text name="title" size={18} align="left" width={222} shrink x={14} y={12} />
      <Note name="reward" align="left" width={222} shrink x={14} y={-12} />
      <RedDot x={4} y={22} active={false} />
    </Part>
  );
}
