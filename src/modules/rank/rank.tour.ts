/*
 * Gives the tour two stops, the rank tab and the rank power view.
 */
import { tour } from '@test/tour/Stop';

export default tour({ tab: 'MODULE_RANK' }, { see: 'RANK_POWER_VIEW' });
