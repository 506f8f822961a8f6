/*
 * Lists the stops of a tour through the arena: views reached by tapping a button, and two tabs.
 */
import { tour } from '@test/tour/Stop';

export default tour(
  { see: 'ARENA_VIEW' },
  { see: 'ARENA_HISTORY_VIEW', from: 'ARENA_VIEW', tap: 'btn_report' },
  { see: 'ARENA_TOP_BATTLE_VIEW', from: 'ARENA_VIEW', tap: 'btn_battle' },
  { see: 'ARENA_CHALLENGE_UI', from: 'ARENA_VIEW', tap: 'btnChallenge' },
  { tab: 'MOUDLE_EXCHANGE_INTEGRAL' },
  { tab: 'MODULE_EXCHANGE_CREDIT' },
);
