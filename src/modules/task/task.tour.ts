/*
 * Passes two stops to tour: a view, then a tab.
 */
import { tour } from '@test/tour/Stop';

export default tour({ see: 'TARGET_TASK_VIEW' }, { tab: 'MOUDLE_MAIN_TASK' });
