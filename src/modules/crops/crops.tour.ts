/*
 * Lists, in order, the stops of a tour through the crops tabs and views, with the taps that lead
 * to some of them.
 */
import { tour } from '@test/tour/Stop';

export default tour(
  { tab: 'MOUDLE_CROP_WORLD' },
  {
    see: 'CROPS_NOTICE_VIEW',
    from: 'MOUDLE_CROP_WORLD',
    tap: ['myLegion/content/crop_world_item', 'declarationNode/btn'],
  },
  { see: 'CROPS_CREATE_VIEW' },
  { tab: 'MOUDLE_CROP_INFO' },
  { tab: 'MOUDLE_CROP_TECHNOLOGY' },
  { see: 'CROPS_CONTRIBUTE_VIEW', from: 'MOUDLE_CROP_TECHNOLOGY', tap: 'coin_research_btn' },
  { tab: 'MOUDLE_CROP_APPLY' },
  { see: 'CROPS_AUTO_JOIN_VIEW' },
);
