/*
 * Lists three stops of the tour: the nation's hall, entered from the building view, then its
 * officials and treasury pages.
 */
import { tour } from '@test/tour/Stop';

export default tour(
  { see: 'NATION_MAIN_VIEW', from: 'BUILD_LEVEL_UP_VIEW hall', tap: 'func_btn_4' },
  { see: 'NATION_MAIN_VIEW', as: 'officials', from: 'NATION_MAIN_VIEW', tap: 'officials' },
  { see: 'NATION_MAIN_VIEW', as: 'treasury', from: 'NATION_MAIN_VIEW', tap: 'treasury' },
);
