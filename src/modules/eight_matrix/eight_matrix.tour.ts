/*
 * Lists the views to visit: the board, then two more reached by its buttons.
 */
import { tour } from '@test/tour/Stop';

export default tour(
  { see: 'EIGHT_MATRIX_VIEW' },
  { see: 'EIGHT_MATRIX_REWARD_VIEW', from: 'EIGHT_MATRIX_VIEW', tap: 'btnReward' },
  { see: 'EIGHT_MATRIX_DESC_VIEW', from: 'EIGHT_MATRIX_VIEW', tap: 'btnDesc' },
);
