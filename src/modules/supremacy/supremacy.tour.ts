/*
 * Tour through the supremacy tab and the rules opened from it.
 */
import { tour } from '@test/tour/Stop';

export default tour(
  { tab: 'MODULE_SUPREMACY' },
  { see: 'SUPREMACY_RULE_VIEW', from: 'MODULE_SUPREMACY', tap: 'rules' },
);
