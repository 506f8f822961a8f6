/*
 * Lists the stops of a tour: the stage's tab, then its three pop-ups, each with the tap that opens
 * it.
 */
import { tour } from '@test/tour/Stop';

export default tour(
  { tab: 'MOUDLE_GENERAL_POINT' },
  { see: 'GENERAL_POINT_EXPLAIN_VIEW', from: 'MOUDLE_GENERAL_POINT', tap: 'btn_explain' },
  { see: 'GENERAL_POINT_DOWN_GENERAL_VIEW', from: 'MOUDLE_GENERAL_POINT', tap: 'general_pos_ui' },
  {
    see: 'GENERAL_POINT_CHOOSE_GENERAL_VIEW',
    from: 'MOUDLE_GENERAL_POINT',
    tap: 'content/general_pos_ui/add',
  },
);
