/*
 * Describes the tour's way to MOUDLE_UNDERLINGS, by a tap on func_btn_5.
 */
import { tour } from '@test/tour/Stop';

export default tour({
  tab: 'MOUDLE_UNDERLINGS',
  from: 'BUILD_LEVEL_UP_VIEW hall',
  tap: 'func_btn_5',
});
