/** What a screen asks of a general who drills. */
const TRAINEE = {
  id: 509,
  level: 50,
  reincarnation_times: 0,
  current_exp: 0,
  generalIconFile: 'images/General/jiangwei',
};

/** Screens with what they are opened with; of the module window, one tab. */
export const TOUR: readonly (readonly [view: string, ...params: unknown[]])[] = [
  ['ROLE_ATTR_VIEW'],
  ['COMMON_VIEW', 'MOUDLE_MASTER_ATTACK'],
  ['SETTING_VIEW'],
  ['MANSION_VIEW'],
  ['MANSION_DESC_VIEW'],
  ['AREA_CITY_CHANGE_SKIN'],
  ['AREA_CITY_CHANGE_FLAG'],
  ['BUILD_TEAM_VIEW'],
  ['INCOME_FIND_VIEW'],
  ['PAY_VIEW'],
  ['CUSTOMER_SERVICE_VIEW'],
  ['GIFT_TICKET_VIEW'],
  ['NOTICE_UI'],
  ['RES_WAY_VIEW', 1],
  ['COMMON_VIEW', 'MODULE_SUPREMACY'],
  ['COMMON_VIEW', 'MOUDLE_GENERAL_GENERAL'],
  ['OUT_OF_POWER_GENERAL_VIEW', 502],
  ['GENERAL_SKILL_INFO_VIEW', { skill_id: 51, skill_lvl: 15 }],
  ['GENERAL_SOLDIRES_LOCK_VIEW', { general_id: 502, current_soldiers: 90, max_soldiers: 100 }],
  ['COMMON_VIEW', 'MOUDLE_GENERAL_FORMATION'],
  ['COMMON_VIEW', 'MOUDLE_GENERAL_RECRUIT'],
  ['COMMON_VIEW', 'MOUDLE_GENERAL_DRILL'],
  ['GENERAL_RAPID_DRILL_VIEW', TRAINEE],
  ['GENERAL_RAPID_DRILL_HELP_VIEW'],
  ['GENERAL_BEAUTY_FORMATION_VIEW'],
  ['GENERAL_BEAUTY_AUTO_SET_VIEW'],
];
