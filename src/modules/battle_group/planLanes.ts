import { BattleResultEnum } from '@/core/enum/BattleEnum';
import type BattleReportGroup from '@/utils/BattleReportGroup';
import type { BattleReportInfo } from '@/utils/BattleReportGroup';

const MOST_LANES = 3;

/** By the number of its lane, the battles of members that are played there one after the other. */
export type LanePlan = ReadonlyMap<number, readonly BattleReportInfo[]>;

/**
 * Spreads the battles of a team over the lanes. Each further battle joins the first lane whose last one it can
 * follow; one that can follow none is only listed.
 */
export function planLanes({ atkTeam, battleReportAry }: BattleReportGroup): LanePlan {
  const count = Math.min(atkTeam.teamNum, MOST_LANES);
  const lanes = battleReportAry.slice(0, count).map((first) => [first]);
  for (const battle of battleReportAry.slice(count)) {
    lanes.find((lane) => follows(battle, lane[lane.length - 1]))?.push(battle);
  }
  return new Map(lanes.entries());
}

/** Whoever has won stays for the next opponent; after a draw both sides are new. */
function follows(battle: BattleReportInfo, last: BattleReportInfo): boolean {
  return (
    last.report?.result === BattleResultEnum.EVEN ||
    last.attackIdx === battle.attackIdx ||
    last.defenseIdx === battle.defenseIdx
  );
}
