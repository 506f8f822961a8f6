import { SuccessPayRewardItem } from '@/modules/colorful_activity/SuccessPayRewardItem';
import { GoldButton, OfferRow, ScrollArea, Stamp, Text } from '@/theme';
import reward from './SuccessionPayBoxRewardItemUI';

/** A day on which the player pays. */
export default (
  <OfferRow name="pay_reward_item_ui">
    <SuccessPayRewardItem _rewardPrefab={reward} />
    <node name="title" x={-218}>
      <Text name="txt" size={24} color={0xffffdd} outline={4} width={158} shrink />
    </node>
    <node name="goods">
      <ScrollArea name="rewards" size={[340, 76]} horizontal x={38} />
    </node>
    <node name="operation" x={290}>
      <GoldButton name="btn" text="#5922#" size={[142, 56]} click="onDraw" />
      <Stamp name="geted" text="#3191#" />
    </node>
  </OfferRow>
);
