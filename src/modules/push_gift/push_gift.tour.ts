/*
 * Gives the tour two stops, one for each push gift window.
 */
import { tour } from '@test/tour/Stop';

export default tour({ see: 'PUSH_GIFT_VIEW' }, { see: 'SUPREMACY_PUSH_GIFT_VIEW' });
