/*
 * Lays out the seven-day view: day buttons on the left, a row of chests over a progress bar at the
 * top, and the day's tasks in a list below. `DrawSevenUI` receives the prefabs for the chests and
 * the task rows. The day button, the reward line and the tooltip start inactive.
 */
import { CurrencyNodes } from '@/core/common/CurrencyNodes';
import { BlockInput, Button, Layout } from '@/engine';
import { DrawSevenUI } from '@/modules/activity/DrawSevenUI';
import { SevenDayTab } from '@/modules/activity/SevenDayTab';
import {
  Bar,
  EntryBoard,
  EntryTag,
  HeadBar,
  Occasion,
  OfferTitle,
  Part,
  RedDot,
  ScrollArea,
  Text,
  Tooltip,
  Value,
  WindowGround,
} from '@/theme';
import box from './draw_seven_task_item';
import row from './seven_day_task_item';

/**
 * The button list starts with no height and hangs from its upper edge, so its layout lets it grow
 * downwards from y = 322. The progress bar and the chest list share x = -18 and the width 718;
 * change them together or the chests drift away from the bar.
 */
export default (
  <node name="draw_seven_view" size="full">
    <DrawSevenUI _boxPrefab={box} _rowPrefab={row} />
    <BlockInput />
    <WindowGround />
    <Occasion place="insight" host="zhugeliang" gifts="feast" />
    <EntryBoard name="side">
      <node name="btn_list" size={[226, 0]} anchor={[0.5, 1]} y={322}>
        <Layout type="vertical" fits />
      </node>
    </EntryBoard>
    <EntryTag name="day_switch_btn" active={false}>
      <SevenDayTab />
      <RedDot x={88} y={20} active={false} />
      <Button pressScale={1} />
    </EntryTag>
    <OfferTitle text="#seven.task.title#" size={46} x={-390} y={266} />
    <Part part="ui/kit/chip" name="time" size={[330, 34]} x={2} y={264}>
      <Value name="time_down" width={306} shrink />
    </Part>
    <Part part="ui/kit/panelPlain" size={[784, 138]} x={-18} y={162} />
    <Bar name="box_bar" width={718} x={-18} y={160} />
    <ScrollArea name="svg_task_list" horizontal size={[718, 138]} spacing={2} x={-18} y={162} />
    <Text name="left_title" size={22} outline={4} align="left" x={210} y={264} />
    <ScrollArea name="day_task_list" size={[790, 440]} spacing={8} padding={12} x={-18} y={-136} />
    <Text name="reward_item" size={20} width={144} shrink active={false} />
    <Tooltip name="reward_tips" size={[150, 60]} active={false} y={66} z={5}>
      <Layout type="vertical" spacing={2} />
    </Tooltip>
    <HeadBar title="#seven.task.head#" close="close" onClose="disposeSelf">
      <CurrencyNodes />
    </HeadBar>
  </node>
);
