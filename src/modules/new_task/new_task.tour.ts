/*
 * Registers the window `NEW_TASK_VIEW` as a stop to see.
 */
import { tour } from '@test/tour/Stop';

export default tour({ see: 'NEW_TASK_VIEW' });
