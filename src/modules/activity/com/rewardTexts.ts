import type { DayRewards, RewardText } from '@/cache/activity/ActivityInfos';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { getCostInfoNew } from '@/static_data/costInfo';
import { StaticDataUtil } from '@/utils/StaticDataUtil';

/** Rewards of a step. */
export interface RewardGroup {
  /** Condition of the step: a level, an amount or a rank. */
  key: string;
  reward_list: CostInfoData[];
}

/** Reads rewards such as "6x1221x1,1x0x5000"; what has another form, or is in no table any more, is left out. */
export function parseRewards(texts: string): CostInfoData[] {
  return texts
    .split(',')
    .map(fieldsOf)
    .filter((fields) => fields.length === 3)
    .map(([kind, id, num]) => {
      const info = getCostInfoNew(kind, id > 0 ? id : num, num);
      return Object.assign(info, { num, desc: id > 0 ? `${info.name}*${num}` : info.desc });
    })
    .filter(isKnown);
}

/** The steps of an activity in the order in which the server counts them: numbers first, the lowest before all. */
export function parseDayRewards(info: DayRewards): RewardGroup[] {
  return Object.entries(info).map(([key, texts]) => ({
    key,
    reward_list: [texts].flat().map(describe).filter(isKnown),
  }));
}

function describe(text: RewardText): CostInfoData {
  const [kind, second = 0, third] = fieldsOf(text);
  if (third !== undefined) {
    return getCostInfoNew(kind, second, third);
  }
  return StaticDataUtil.getIsRes(kind)
    ? getCostInfoNew(kind, 0, second)
    : getCostInfoNew(kind, second, 1);
}

/** Whole numbers as the server counts them; anything else is 0. */
export function fieldsOf(text: RewardText): number[] {
  return String(text)
    .split('x')
    .map((field) => Number(field) | 0);
}

const isKnown = ({ icon }: CostInfoData): boolean => icon !== '';
