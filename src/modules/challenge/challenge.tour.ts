/*
 * Builds a tour of two stops, each naming a view.
 */
import { tour } from '@test/tour/Stop';

export default tour({ see: 'CHALLENGE_VIEW' }, { see: 'CHALLENGE_NATION_VIEW' });
