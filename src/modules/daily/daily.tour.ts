/*
 * Exports a tour whose view to see is the daily window.
 */
import { tour } from '@test/tour/Stop';

export default tour({ see: 'DAILY_ACTIVITY_VIEW' });
