import { BattleResultEnum } from '@/core/enum/BattleEnum';
import type BattleReportGroup from '@/utils/BattleReportGroup';
import type { BattleReportInfo } from '@/utils/BattleReportGroup';

const MOST_LANES = 3;

/** Successive battles in each lane, by its number. */
export type LanePlan = ReadonlyMap<number, readonly BattleReportInfo[]>;

/**
 * Spreads the battles of a team over the lanes. The first ones open a lane each, unless one of their members fights on
 * a lane already; each further battle joins the first lane whose last one it can follow. One that can follow none is
 * only listed.
 */
export function planLanes({ atkTeam, battleReportAry }: BattleReportGroup): LanePlan {
  const count = Math.min(atkTeam.teamNum, MOST_LANES);
  const lanes: BattleReportInfo[][] = [];
  for (const [index, battle] of battleReportAry.entries()) {
    if (index < count && !lanes.some((lane) => sharesMember(battle, lane[lane.length - 1]))) {
      lanes.push([battle]);
    } else {
      lanes.find((lane) => follows(battle, lane[lane.length - 1]))?.push(battle);
    }
  }
  return new Map(lanes.entries());
}

/** Whether a battle goes on with the winner of the last one; after a draw both sides are new. */
const follows = (battle: BattleReportInfo, last: BattleReportInfo) =>
  last.report?.result === BattleResultEnum.EVEN || sharesMember(battle, last);

export const sharesMember = (one: BattleReportInfo, other: BattleReportInfo) =>
  one.attackIdx === other.attackIdx || one.defenseIdx === other.defenseIdx;
