/*
 * Defines a tour through the draw windows for the test tool: three stops, each reached from the
 * same tab by tapping node paths.
 */
import { tour } from '@test/tour/Stop';

export default tour(
  { tab: 'MOUDLE_EQUIP_DELEGATED' },
  {
    see: 'APPOINT_GOLD_CHOOSE_VIEW',
    from: 'MOUDLE_EQUIP_DELEGATED',
    tap: 'appoint_gold/wishing/wish',
  },
  {
    see: 'APPOINT_FINAL_CHOOSE_POP',
    from: 'MOUDLE_EQUIP_DELEGATED',
    tap: 'appoint_final/wishing/wish',
  },
  {
    see: 'APPOINT_TEN',
    from: 'MOUDLE_EQUIP_DELEGATED',
    tap: ['appoint_silver/upLevelNode/ten', 'confirm'],
  },
);
