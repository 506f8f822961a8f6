/*
 * Names the resource tab and four view stops, with their arguments, for the tour.
 */
import { tour } from '@test/tour/Stop';

export default tour(
  { tab: 'MOUDLE_RESOURCE_PAGE' },
  { see: 'TOKEN_SELL_VIEW', with: [5] },
  { see: 'ITEM_WAY_VIEW', with: [20, 1] },
  { see: 'ITEM_WAY_VIEW', with: [1402, 2] },
  { see: 'RES_WAY_VIEW', with: [1] },
);
