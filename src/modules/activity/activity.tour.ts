/*
 * Gives the stops of a tour through the activity views: the common view once for each listed
 * activity type, then two views of their own and at last a tab.
 */
import { tour } from '@test/tour/Stop';
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';

/**
 * A stop names a view under `see` or a tab under `tab`. What stands in `with` is a list even for
 * one value, and `DRAW_SEVEN_VIEW` goes without it.
 */
export default tour(
  { see: 'COMMON_ACTIVITY_VIEW', with: [ACTIVITY_TYPE.MAIN_CITY_LEVEL] },
  { see: 'COMMON_ACTIVITY_VIEW', with: [ACTIVITY_TYPE.LOGIN_REWARD] },
  { see: 'COMMON_ACTIVITY_VIEW', with: [ACTIVITY_TYPE.ACCUMULATE] },
  { see: 'COMMON_ACTIVITY_VIEW', with: [ACTIVITY_TYPE.SINGLE_PAY] },
  { see: 'COMMON_ACTIVITY_VIEW', with: [ACTIVITY_TYPE.CONSUME_NEW] },
  { see: 'COMMON_ACTIVITY_VIEW', with: [ACTIVITY_TYPE.DISCOUNTS] },
  { see: 'COMMON_ACTIVITY_VIEW', with: [ACTIVITY_TYPE.FESTIVAL] },
  { see: 'COMMON_ACTIVITY_VIEW', with: [ACTIVITY_TYPE.EX_DROP] },
  { see: 'COMMON_ACTIVITY_VIEW', with: [ACTIVITY_TYPE.SEA_EXCHANGE] },
  { see: 'COMMON_ACTIVITY_VIEW', with: [ACTIVITY_TYPE.PRESTIGE] },
  { see: 'COMMON_ACTIVITY_VIEW', with: [ACTIVITY_TYPE.TOWER_RANK] },
  { see: 'COMMON_ACTIVITY_VIEW', with: [ACTIVITY_TYPE.TIMING_SALARY] },
  { see: 'COMMON_ACTIVITY_VIEW', with: [ACTIVITY_TYPE.EPIPHANY] },
  { see: 'COMMON_ACTIVITY_VIEW', with: [ACTIVITY_TYPE.GENERAL_DECOMPOSE_DISCOUNT] },
  { see: 'DRAW_SEVEN_VIEW' },
  { see: 'PATFACE_VIEW', with: [1, { imgId: 'assets/ui/scenes/poster/war.webp' }] },
  { tab: 'MODULE_ACTIVITY' },
);
