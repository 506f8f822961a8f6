/*
 * Lays out one exchange offer as a row: the cost on the left, the goods with their amount in a
 * cell, and on the right the button with a number beneath it. `ActivityRewardItem` sits on the
 * row, and the button names `onExchange`.
 */
import { Picture } from '@/engine';
import { ActivityRewardItem } from '@/modules/activity/ActivityRewardItem';
import { GoldButton, OfferRow, Part, Text, Value } from '@/theme';

export default (
  <OfferRow name="activity_reward_item">
    <ActivityRewardItem />
    <Text name="costLb" size={23} outline={4} align="left" width={270} shrink x={-292} />
    <node name="goods">
      <Part part="ui/kit/cellEmpty" size={[76, 76]} x={64} />
      <node name="icon" size={[66, 66]} x={64}>
        <Picture sizing="custom" />
        <Text name="value" size={19} outline={4} align="right" x={34} y={-24} />
      </node>
    </node>
    <GoldButton
      name="exchange_btn"
      text="#activity.exchange#"
      size={[142, 48]}
      {...{ x: 282, y: 14 }}
      click="onExchange"
    />
    <Value name="numLb" size={18} outline={3} x={282} y={-26} />
  </OfferRow>
);
