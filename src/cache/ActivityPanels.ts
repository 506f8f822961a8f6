import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';

/** A panel of the activity window: its prefab, and the word of the sign beside its name. */
interface ActivityPanel {
  prefab: string;
  sign: string;
}

const panel = (name: string, sign: string): ActivityPanel => ({
  prefab: `prefabs/modules/activity/${name}`,
  sign,
});

/** The panels by what they show, a line each in the order of the list. */
export const ACTIVITY_MOUDLE_DIC: ReadonlyMap<ACTIVITY_TYPE, ActivityPanel> = new Map([
  [ACTIVITY_TYPE.MAIN_CITY_LEVEL, panel('level_up_activity', '提升')],
  [ACTIVITY_TYPE.LOGIN_REWARD, panel('login_activity', '灯笼')],
  [ACTIVITY_TYPE.GENERAL_DECOMPOSE_DISCOUNT, panel('decompose_activity', '武将')],
]);

export const SHOW_ACTIVITIES: readonly ACTIVITY_TYPE[] = [...ACTIVITY_MOUDLE_DIC.keys()];
