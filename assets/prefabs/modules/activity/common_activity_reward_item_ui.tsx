import { CommonActivityRewardItemView } from '@/modules/activity/com/CommonActivityRewardItemView';
import { GoldButton, INK, OfferRow, ScrollArea, Stamp, Text } from '@/theme';

/** A step of an activity with its rewards. */
export default (
  <OfferRow name="common_activity_reward_item_ui">
    <CommonActivityRewardItemView />
    <Text name="title" size={24} color={0xffffdd} outline={4} width={134} shrink x={-232} />
    <node name="goods">
      <ScrollArea name="rewards" horizontal size={[372, 84]} x={20} />
    </node>
    <node name="operation" x={282}>
      <GoldButton name="btn" text="#5922#" size={[142, 56]} click="onOperate" />
      <Text name="ing" text="#3208#" size={22} color={INK.sand} />
      <Stamp name="got" text="#3191#" />
    </node>
  </OfferRow>
);
