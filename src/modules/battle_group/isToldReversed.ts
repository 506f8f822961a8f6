import type BattleReportGroup from '@/utils/BattleReportGroup';
import type { BattleReportInfo } from '@/utils/BattleReportGroup';
import { nameAlone } from './nameAlone';

/** Whether a report tells of the attacking team's member as its defender: either of the two may have begun. */
export function isToldReversed(
  { atkTeam }: BattleReportGroup,
  { attackIdx, report }: BattleReportInfo,
): boolean {
  const member = atkTeam.teamInfoAry[attackIdx];
  return (
    member !== undefined &&
    report !== undefined &&
    member.playerName !== nameAlone(report.atker.name)
  );
}
