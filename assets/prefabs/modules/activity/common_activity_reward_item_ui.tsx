import { Layout } from '@/engine';
import { CommonActivityRewardItemView } from '@/modules/activity/com/CommonActivityRewardItemView';
import { GoldButton, INK, OfferRow, Stamp, Text } from '@/theme';

/** A step of an activity with its rewards. */
export default (
  <OfferRow name="common_activity_reward_item_ui">
    <CommonActivityRewardItemView />
    <Text name="title" size={24} color={0xffffdd} outline={4} width={134} shrink x={-232} />
    <node name="goods">
      <node name="rewards" anchor={[0, 0.5]} x={-166}>
        <Layout type="horizontal" fits spacing={8} />
      </node>
    </node>
    <node name="operation" x={282}>
      <GoldButton name="btn" text="#5922#" size={[142, 56]} click="onOperate" />
      <Text name="ing" text="#3208#" size={22} color={INK.sand} />
      <Stamp name="got" text="#3191#" />
    </node>
  </OfferRow>
);
