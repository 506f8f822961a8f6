/*
 * Names the screens reached from the stable and the control that opens each one.
 */
import { tour } from '@test/tour/Stop';

export default tour(
  { see: 'STABLE_VIEW' },
  { see: 'STABLE_DESC_VIEW', from: 'STABLE_VIEW', tap: 'btnDesc' },
  { see: 'STABLE_HORSE_VIEW', from: 'STABLE_VIEW', tap: 'detailBtn' },
  { see: 'STABLE_ATTR_INFO_VIEW', from: 'STABLE_VIEW', tap: 'stateInfoBtn' },
);
