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
  [ACTIVITY_TYPE.ACCUMULATE, panel('pay_activity', '黄金')],
  [ACTIVITY_TYPE.SINGLE_PAY, panel('single_pay_activity', '礼盒')],
  [ACTIVITY_TYPE.CONSUME_NEW, panel('consume_activity', '铜钱')],
  [ACTIVITY_TYPE.DISCOUNTS, panel('discount_activity', '算盘')],
  [ACTIVITY_TYPE.FESTIVAL, panel('festival_activity', '烟花')],
  [ACTIVITY_TYPE.EX_DROP, panel('ex_drop_activity', '宝箱')],
  [ACTIVITY_TYPE.SEA_EXCHANGE, panel('exchange_activity', '兑换')],
  [ACTIVITY_TYPE.PRESTIGE, panel('prestige_activity', '名望')],
  [ACTIVITY_TYPE.TOWER_RANK, panel('tower_activity', '试炼塔')],
  [ACTIVITY_TYPE.TIMING_SALARY, panel('common_activity_timing_salary_ui', '饭')],
  [ACTIVITY_TYPE.EPIPHANY, panel('epiphany_activity', '顿悟')],
  [ACTIVITY_TYPE.GENERAL_DECOMPOSE_DISCOUNT, panel('decompose_activity', '武将')],
]);

export const SHOW_ACTIVITIES: readonly ACTIVITY_TYPE[] = [...ACTIVITY_MOUDLE_DIC.keys()];
