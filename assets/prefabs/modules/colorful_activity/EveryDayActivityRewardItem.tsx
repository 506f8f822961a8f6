/*
 * One reward of the daily gift: the cell fills the upper 112 of the 146 in height, and the title
 * stands in the strip below it.
 */
import { Sprite } from '@/engine';
import { EveryDayActivityRewardItemView } from '@/modules/colorful_activity/EveryDayActivityRewardItemView';
import { Part, Value } from '@/theme';

export default (
  <node name="EveryDayActivityRewardItem" size={[112, 146]}>
    <EveryDayActivityRewardItemView />
    <Part part="ui/kit/cells/4" name="border" size={[112, 112]} y={17}>
      <node name="icon">
        <Sprite sizing="custom" />
      </node>
    </Part>
    <Value name="title" size={24} outline={4} width={110} shrink y={-56} />
  </node>
);
