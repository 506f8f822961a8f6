/*
 * Puts the reward component directly on an item frame, which is itself the root.
 */
import { CommonRewardItem } from '@/core/common/CommonRewardItem';
import { ItemFrame } from '@/theme';

export default (
  <ItemFrame name="common_reward_item" size={104}>
    <CommonRewardItem />
  </ItemFrame>
);
