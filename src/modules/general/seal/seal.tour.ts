/*
 * Describes a tour of the seal screens, giving for most views the screen before it and the node to
 * tap.
 */
import { tour } from '@test/tour/Stop';

export default tour(
  { tab: 'MOUDLE_GENERAL_ARMY_SEAL' },
  { see: 'GENERAL_SEAL_LIST_VIEW', from: 'MOUDLE_GENERAL_ARMY_SEAL', tap: 'nodeTouch' },
  { see: 'GENERAL_SEAL_INTENSIFY_VIEW', from: 'MOUDLE_GENERAL_ARMY_SEAL', tap: 'btnStrong' },
  { see: 'GENERAL_SEAL_DEMOTION_VIEW', from: 'GENERAL_SEAL_INTENSIFY_VIEW', tap: 'btnDemotion' },
  { see: 'GENERAL_SEAL_REWARD_VIEW', with: [20] },
);
