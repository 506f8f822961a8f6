/*
 * One task row of the seven-day view: name and progress above the description, then the reward.
 * The label for a closed day, the stamp, the draw button and the go button lie on one spot at x =
 * 282, so the row reads properly only while one of them is shown.
 */
import { Picture } from '@/engine';
import { SevenDayTaskItem } from '@/modules/activity/SevenDayTaskItem';
import { GoldButton, INK, Note, OfferRow, RedButton, Stamp, Text, Value } from '@/theme';

export default (
  <OfferRow name="seven_day_task_item">
    <SevenDayTaskItem />
    <Text name="name" size={23} outline={4} align="left" width={130} shrink x={-290} y={16} />
    <Value name="progress" size={20} outline={4} align="left" x={-152} y={16} />
    <Note name="describe" size={20} outline={3} align="left" width={300} shrink x={-290} y={-17} />
    <node name="goods">
      <node name="icon" size={[60, 60]} x={54}>
        <Picture sizing="custom" />
      </node>
      <Value name="reward_info" outline={4} align="left" width={112} shrink x={90} />
    </node>
    <Text name="not_open" text="#seven.task.closed#" size={22} color={INK.sand} x={282} />
    <Stamp name="geted" text="#3191#" x={282} />
    <GoldButton name="get" text="#885#" size={[142, 56]} x={282} click="onDraw" />
    <RedButton name="goto" text="#5335#" size={[142, 56]} x={282} click="onGo" />
  </OfferRow>
);
