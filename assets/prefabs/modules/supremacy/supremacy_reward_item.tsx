/*
 * Frames one supremacy reward in a square, 80-unit item cell of quality 4.
 */
import { SupremacyRewardItem } from '@/modules/supremacy/SupremacyRewardItem';
import { ItemFrame } from '@/theme';

export default (
  <ItemFrame name="supremacy_reward_item" size={80} quality={4}>
    <SupremacyRewardItem />
  </ItemFrame>
);
