import { CompetitionResult, CompetitionStatus } from '@/core/enum/CompetitionEnum';
import type { FightRecord } from '@/network/protocol/ProtocolCompetition';
import { roundPlanOf } from '@/rules/competition';

export interface SetResult {
  readonly result: CompetitionResult;
  readonly reportId: string;
}

/** The fights of a match in their order; those that were never fought are left out. */
export function fightsOf(record: FightRecord): SetResult[] {
  const all = [
    { result: record.firstBattleResult, reportId: record.firstBattleReportId },
    { result: record.secondBattleResult, reportId: record.secondBattleReportId },
    { result: record.thirdBattleResult, reportId: record.thirdBattleReportId },
    { result: record.forthBattleResult, reportId: record.forthBattleReportId },
    { result: record.fifthBattleResult, reportId: record.fifthBattleReportId },
  ];
  const { WON, LOST } = CompetitionResult;
  return all.filter(({ result }) => result === WON || result === LOST);
}

/** Whether more than half of the fights are lost: a match that still runs is not. */
export function isLost(record: FightRecord, isLocal: boolean): boolean {
  const isFirst = record.roundNumber >= CompetitionStatus.First;
  const rounds = isFirst ? 1 : roundPlanOf(isLocal, record.roundNumber).rounds;
  const lost = fightsOf(record).filter(({ result }) => result === CompetitionResult.LOST);
  return 2 * lost.length > rounds;
}
