/*
 * Visits the lantern festival, and from there the selection of a wish and the rules.
 */
import { tour } from '@test/tour/Stop';
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';

export default tour(
  { see: 'COLORFUL_ACTIVITY_VIEW', as: 'lanterns', with: [ACTIVITY_TYPE.LATERN] },
  { see: 'LATERN_SELECT_VIEW', from: 'COLORFUL_ACTIVITY_VIEW lanterns', tap: 'normal_btn' },
  { see: 'LATERN_DESC_VIEW', from: 'COLORFUL_ACTIVITY_VIEW lanterns', tap: 'desc_btn' },
);
