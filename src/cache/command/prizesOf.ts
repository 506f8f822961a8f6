import { Account } from '@/cache/account/Account';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { comesAlone, withOffice } from '@/rules/dispatch';
import type { DispatchTaskInfo } from '@/static_data/DispatchTaskInfo';

export interface PromisedPrize {
  count: number;
  /** Bonus of the player's army office. */
  more: number;
}

/** Prizes of a dispatch: the certain one, and the possible find. */
export function prizesOf({ rewardNums }: DispatchTaskInfo): readonly PromisedPrize[] {
  const { command, mainCity } = Account.get().role;
  const office = mainCity.getBuildLevelById(mainCity.getBuildIdByBuildType(BuildEnum.ARMY_OFFICE));
  const [sure, lucky] = rewardNums.map((count) => ({
    count,
    more: withOffice(count, office) - count,
  }));
  return [sure, comesAlone(command.dispatchSkillReward) ? { count: 1, more: 0 } : lucky];
}
