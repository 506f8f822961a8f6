/*
 * Lists the stops of a tour through the sea port and channel views.
 */
import { tour } from '@test/tour/Stop';

export default tour(
  { tab: 'MOUDLE_SEA_PORT' },
  { see: 'AUTO_SEA_GOOD_CHOOSE', from: 'MOUDLE_SEA_PORT', tap: 'set_0' },
  { tab: 'MOUDLE_SEA_CHANNEL' },
  { see: 'AUTO_SEA_TRADE_VIEW' },
  { see: 'SEA_GOOD_CHOOSE_NUM', with: [1] },
);
