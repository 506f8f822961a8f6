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
];
