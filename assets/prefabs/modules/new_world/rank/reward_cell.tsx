/*
 * Wraps a small item frame with the component for a reward.
 */
import { RewardCell } from '@/modules/new_world/war/RewardCell';
import { ItemFrame } from '@/theme';

export default (
  <ItemFrame name="icon" size={68}>
    <RewardCell />
  </ItemFrame>
);
