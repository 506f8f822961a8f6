/*
 * Leads the tour from the daily activities to the stall, then to its history.
 */
import { tour } from '@test/tour/Stop';

export default tour(
  { see: 'HIT_TANK_VIEW', from: 'DAILY_ACTIVITY_VIEW', tap: 'SMASH_JAR' },
  { see: 'HIT_TANK_HISTORY_VIEW', from: 'HIT_TANK_VIEW', tap: 'btn_history' },
);
