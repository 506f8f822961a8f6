/*
 * Wraps an item frame of 76 as one reward cell, driven by EightMatrixRewardItem.
 */
import { EightMatrixRewardItem } from '@/modules/eight_matrix/EightMatrixRewardItem';
import { ItemFrame } from '@/theme';

export default (
  <ItemFrame name="eight_matrix_reward_item" size={76}>
    <EightMatrixRewardItem />
  </ItemFrame>
);
