/*
 * Frames one reward; both push gift pages take it as their template.
 */
import { PushGiftRewardItem } from '@/modules/push_gift/PushGiftRewardItem';
import { ItemFrame } from '@/theme';

export default (
  <ItemFrame name="push_gift_reward_item" size={92}>
    <PushGiftRewardItem />
  </ItemFrame>
);
