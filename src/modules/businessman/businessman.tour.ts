/*
 * Tours both of the businessman's tabs, the number picker and the jade dialog.
 */
import { tour } from '@test/tour/Stop';

export default tour(
  { see: 'SECRET_BUSINESSMAN_VIEW' },
  { see: 'ADJUST_NUM_UI', from: 'SECRET_BUSINESSMAN_VIEW', tap: 'btn_exchange' },
  { see: 'SECRET_BUSINESSMAN_VIEW', with: [1] },
  { see: 'PURPLE_TO_ORANGE', with: [0] },
);
