/*
 * Lists the taps that lead from the general formation tab to the auto-set view.
 */
import { tour } from '@test/tour/Stop';

export default tour(
  { tab: 'MOUDLE_GENERAL_FORMATION' },
  { see: 'GENERAL_BEAUTY_FORMATION_VIEW', from: 'MOUDLE_GENERAL_FORMATION', tap: 'btnBeauty' },
  { see: 'GENERAL_BEAUTY_AUTO_SET_VIEW', from: 'GENERAL_BEAUTY_FORMATION_VIEW', tap: 'btnSet' },
);
