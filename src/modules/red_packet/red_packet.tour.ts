/*
 * Lists the red packet window and its reward pop-up as stops of a tour.
 */
import { tour } from '@test/tour/Stop';

const PACKET = { index: 0, startTime: 0, type: 2, totalVal: 1888, num: 50, leftNum: 49 };

export default tour(
  { see: 'RED_BAG_POP_VIEW' },
  { see: 'RED_BAG_REWARD_POP_VIEW', with: [{ ...PACKET, name: '黄金', myNum: 88 }] },
);
