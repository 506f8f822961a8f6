import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';

const FOLDER = 'prefabs/modules/activity/';

/** The panels of the activity window by what they show, a line each in the order of its list. */
export const ACTIVITY_MOUDLE_DIC: ReadonlyMap<ACTIVITY_TYPE, string> = new Map([
  [ACTIVITY_TYPE.MAIN_CITY_LEVEL, `${FOLDER}level_up_activity`],
  [ACTIVITY_TYPE.LOGIN_REWARD, `${FOLDER}login_activity`],
]);

/** All that the window shows; what has no panel of its own shows the window's. */
export const SHOW_ACTIVITIES: readonly ACTIVITY_TYPE[] = [
  ...ACTIVITY_MOUDLE_DIC.keys(),
  ACTIVITY_TYPE.GENERAL_DECOMPOSE_DISCOUNT,
];
