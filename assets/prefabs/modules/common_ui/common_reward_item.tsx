import { CommonRewardItem } from '@/core/common/CommonRewardItem';
import { ItemCell } from '@/theme';

export default (
  <ItemCell name="common_reward_item" size={104}>
    <CommonRewardItem />
  </ItemCell>
);
