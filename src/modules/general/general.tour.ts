/*
 * Lists the stops of the tour through the general windows: tabs, views reached by a tap in an
 * earlier stop, and views opened directly with arguments, some taken from the role's roster.
 */
import { tour } from '@test/tour/Stop';

export default tour(
  { tab: 'MOUDLE_GENERAL_GENERAL' },
  { see: 'GENERAL_ATTR_SOURCE_VIEW', from: 'MOUDLE_GENERAL_GENERAL', tap: 'btInfo' },
  { see: 'GENERAL_SKILL_INFO_VIEW', from: 'MOUDLE_GENERAL_GENERAL', tap: 'skillBtn' },
  { see: 'GENERAL_SKILL_UPGRADE_VIEW', from: 'GENERAL_SKILL_INFO_VIEW', tap: 'btnUpgrade' },
  { see: 'GENERAL_SWORN_VIEW', with: ({ general }) => [general.getGeneralById(504)!] },
  { see: 'GENERAL_INSIGHT_VIEW', with: ({ general }) => [general.getGeneralById(425)!] },
  { tab: 'MOUDLE_GENERAL_RECRUIT' },
  { see: 'OUT_OF_POWER_GENERAL_VIEW', with: [502] },
);
