/*
 * Builds the main screen of the edict: level and season at the upper left, the next great reward
 * at the upper right, and a silk scroll across the middle. The first tab's level rewards lie on
 * the silk; the tasks are a separate layer over the same spot and start inactive. Most places are
 * given through onScreen, in pixels from the upper left corner, while nodes inside the silk use
 * offsets from its middle. EmperorEdictView gets the task row and the paths of the red points, and
 * the buying dialog is embedded as the last child.
 */
import { CurrencyNodes } from '@/core/common/CurrencyNodes';
import { onScreen } from '@/core/common/onScreen';
import { Speaker } from '@/core/common/Speaker';
import { SuperScrollView } from '@/core/common/SuperScrollView';
import { BlockInput, Label, Layout, Mask, Picture } from '@/engine';
import { EmperorEdictView } from '@/modules/emperor_edict/EmperorEdictView';
import { SilkScroll } from '@/modules/emperor_edict/SilkScroll';
import {
  Bar,
  CheckBox,
  GoldButton,
  GreenButton,
  HeadBar,
  INK,
  ListArea,
  Note,
  ON_PAPER,
  Part,
  Plate,
  RedButton,
  ScrollArea,
  SpeechBubble,
  Text,
  TopTabs,
  Value,
} from '@/theme';
import { Pic } from '@/theme/Pic';
import { Turning } from '@/theme/Turning';
import buyView from './emperor_edict_buy_view';
import taskItem from './emperor_edict_task_item';
import singleLvItem from './singleLvItem';

/**
 * Folder of this screen's pictures; it ends in a slash because names are appended directly.
 */
const SCENE = 'ui/scenes/edict/';
/**
 * The position of a tab is part of its node path: the second one has its red point at
 * btn_group/btn_1/red_point. A change of order therefore moves the red points as well.
 */
const TABS = ['诏赏', '每日', '每周'];
/** Distance of the scroll's middle from the upper screen edge. */
const SILK = 496;
/**
 * Half of the silk's width of 1232, so the middle of each rod lies on an edge of the silk. The
 * rods are 60 wide and hide 30 pixels of silk at either end, which covers the cut made by the
 * mask.
 */
const ROD = 616;

/** Player's level, and the remaining time of the season. */
const Level = () => (
  <Part part="ui/kit/panelPlain" name="level" size={[400, 180]} {...onScreen(226, 218)}>
    <Pic name="seal" path={`${SCENE}seal`} size={[104, 104]} x={-136} y={24}>
      <node name="lb_lvl" y={1}>
        <Label
          fontSize={52}
          maxWidth={84}
          shrink
          gradient={[0xfffbe0, 0xffdf8a, 0xe89a3c]}
          outlineWidth={6}
          outlineColor={0x4a0f0b}
        />
      </node>
    </Pic>
    <Note text="诏令经验" align="left" x={-70} y={48} />
    <node name="layout_exp" x={178} y={48}>
      <Value name="exp_val" size={23} align="right" />
    </node>
    <Bar name="barExp" width={248} height={20} x={54} y={14} />
    <node name="until" y={-54}>
      <Note text="截止" size={20} align="left" x={-180} />
      <Note name="lb_over_value" size={20} align="left" width={202} shrink x={-134} />
    </node>
    <GreenButton
      name="btn_buy_level"
      small
      text="购买等级"
      size={[116, 46]}
      x={130}
      y={-50}
      click="onBuyLevel"
    />
  </Part>
);

/** Next great reward of the higher rank. */
const Special = () => (
  <node name="special" size="full">
    <Pic path={`${SCENE}shine`} size={[420, 300]} anchor={[0.5, 0.533]} {...onScreen(942, 196)}>
      <Turning speed={6} />
    </Pic>
    <Pic path={`${SCENE}stand`} size={[220, 44]} {...onScreen(946, 304)} />
    <node name="spr_sp_reward" size={[150, 150]} {...onScreen(946, 214)}>
      <Picture sizing="custom" />
      <Text name="num" size={24} outline={5} align="right" x={78} y={-56} />
    </node>
    <Part part="ui/kit/goldTag" name="tag" size={[128, 32]} {...onScreen(1122, 138)}>
      <node name="words">
        <Layout type="horizontal" fits />
        <Text name="lb_sp_lv" color={0x5a2d10} />
        <Text text="级珍赏" color={0x5a2d10} />
      </node>
    </Part>
    <Text
      name="lb_sp_name"
      size={34}
      color={0xffb347}
      outline={5}
      align="left"
      width={180}
      shrink
      {...onScreen(1058, 184)}
    />
    <Text
      name="lb_sp_desc"
      size={20}
      lineHeight={30}
      outline={4}
      align="left"
      width={196}
      {...onScreen(1058, 242)}
    />
  </node>
);

/**
 * Picture name, text, height on the screen, text colour and outline colour. The heights are
 * counted downwards from the upper edge and turned into offsets from the silk's middle: 496 - 464
 * gives y 32, and 496 - 560 gives -64. They match the two reward rows in singleLvItem, whose upper
 * cell at 29 is raised by the list's 3 to 32.
 */
const ROWS = [
  ['all', '普\n通', 464, 0xf7e9c6, 0x15302e],
  ['senior', '进\n阶', 560, 0xffe9a8, 0x4a0f0b],
] as const;

/**
 * The level rewards, drawn inside the silk's mask. Subtracting 640, the middle of the screen,
 * turns a screen x into an offset: the tags stand at -566 and end at -539, and the list, 1134 wide
 * around 33, begins at -534. The tags lie outside the list, so they stay in place while it scrolls
 * sideways. SuperScrollView gets the level cell as its template.
 */
const Levels = () => (
  <node name="reward_layout" size={[1232, 316]}>
    {ROWS.map(([name, text, y, color, outlineColor]) => (
      <Pic path={`${SCENE}tags/${name}`} size={[54, 90]} x={74 - 640} y={SILK - y}>
        <Text
          text={text}
          size={23}
          color={color}
          lineHeight={28}
          outline={3}
          outlineColor={outlineColor}
          y={4}
        />
      </Pic>
    ))}
    <ListArea
      name="svg_level_list"
      horizontal
      size={[1134, 230]}
      layout="horizontal"
      spacing={2}
      x={673 - 640}
      y={3}
    >
      <SuperScrollView horizontal vertical={false} pfItemTemplate={singleLvItem} />
    </ListArea>
  </node>
);

/**
 * The layer for the task tabs, with the list centred on the silk and the order count and its
 * switch at the foot. It starts inactive, as the first tab shows levels. The switch is centred at
 * x 1080, within the one-key button, which spans 1012 to 1232; the two must not be shown together.
 */
const Tasks = () => (
  <node name="task_layout" size="full" active={false}>
    <ScrollArea
      name="svg_task_list"
      size={[1172, 232]}
      spacing={4}
      padding={2}
      {...onScreen(640, SILK)}
    />
    <Plate name="orders" size={[168, 40]} {...onScreen(912, 680)}>
      <Pic path={`${SCENE}order`} size={[54, 54]} x={-62} y={2} />
      <Note text="密令" size={20} x={-8} />
      <Text name="lb_order_num" size={24} color={INK.gold} x={46} />
    </Plate>
    <CheckBox
      name="tog_useorder"
      text="使用密令"
      outline={4}
      check="onUserOrder"
      {...onScreen(1080, 680)}
    />
  </node>
);

/**
 * Later children are drawn over earlier ones, so the order counts: the hall comes first, the rods
 * follow the silk they cover, and the buying dialog comes last to lie over the tabs and the head
 * bar. The text for a finished season starts inactive at the middle of the silk.
 */
export default (
  <node name="emperor_edict_view" size="full">
    <EmperorEdictView
      _taskItem={taskItem}
      _redPoints={TABS.map((_, index) => `btn_group/btn_${index}/red_point`)}
    />
    <BlockInput />
    <Pic path={`${SCENE}hall`} size={[1600, 900]} />
    <Level />
    <Special />
    <node name="speech" {...onScreen(536, 150)}>
      <Speaker />
      <SpeechBubble name="bubble" size={[196, 96]} />
    </node>
    <node name="scroll" {...onScreen(640, SILK)}>
      <SilkScroll />
      <node name="silk" size={[1232, 316]}>
        <Mask />
        <Pic path={`${SCENE}silk`} size={[1280, 316]} />
        <Levels />
      </node>
      <Pic name="left" path={`${SCENE}rod`} size={[60, 316]} x={-ROD} />
      <Pic name="right" path={`${SCENE}rod`} size={[60, 316]} x={ROD} />
    </node>
    <Text
      name="over"
      text="#passport.over#"
      size={26}
      {...ON_PAPER}
      active={false}
      {...onScreen(640, SILK)}
    />
    <Tasks />
    <GreenButton
      name="btn_preview"
      text="奖励预览"
      size={[190, 58]}
      click="onPreview"
      {...onScreen(144, 680)}
    />
    <RedButton
      name="btn_advance"
      text="#23405#"
      size={[280, 62]}
      click="onAdvance"
      {...onScreen(640, 680)}
    />
    <GoldButton
      name="btn_onekey_reward"
      text="一键领取"
      size={[220, 62]}
      click="_btnGetReward"
      {...onScreen(1122, 680)}
    />
    <HeadBar title="诏令" close="btn_close" onClose="disposeSelf">
      <CurrencyNodes />
    </HeadBar>
    <TopTabs name="btn_group" texts={TABS} check="onTab" x={-553} y={269} />
    {buyView}
  </node>
);
