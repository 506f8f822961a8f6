import { SupremacyRewardItem } from '@/modules/supremacy/SupremacyRewardItem';
import { ItemCell } from '@/theme';

export default (
  <ItemCell name="supremacy_reward_item" size={80} quality={4}>
    <SupremacyRewardItem />
  </ItemCell>
);
