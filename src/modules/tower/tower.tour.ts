/*
 * Passes tour its stops in order: tabs, views with arguments to open them, and views reached by
 * tapping a button in another view, which is why each of the latter names both.
 */
import { tour } from '@test/tour/Stop';

export default tour(
  { tab: 'MODULE_TOWER' },
  { see: 'TOWER_FIGHT_VIEW', with: [101, 0] },
  { see: 'TOWER_FINISHED_FAIL_VIEW', with: [false, null, 0] },
  { see: 'TOWER_REFRESH_VIEW', from: 'MODULE_TOWER', tap: 'refresh_tower' },
  { tab: 'MOUDLE_TOWER_GENERAL' },
  { see: 'TOWER_WEAPON_SOUL_VIEW' },
  { see: 'TOWER_INJECT_SOUL_VIEW', from: 'TOWER_WEAPON_SOUL_VIEW', tap: 'injectBtn' },
  { see: 'TOWER_SOUL_RULE_VIEW', from: 'TOWER_INJECT_SOUL_VIEW', tap: 'btn_rules' },
  { see: 'TOWER_RESULT_SOUL_VIEW', from: 'TOWER_INJECT_SOUL_VIEW', tap: 'btn_inject' },
  { see: 'TOWER_RESET_SOUL_VIEW', from: 'TOWER_WEAPON_SOUL_VIEW', tap: 'resetBtn' },
);
