import { BattleResultEnum } from '@/core/enum/BattleEnum';
import BattleReport from '@/utils/BattleReport';
import BattleReportGroup, {
  BattleGroupTypeEnum,
  type GroupReport,
  groupReport,
} from '@/utils/BattleReportGroup';
import { writeWhole } from '@/utils/reportForms';
import { sampleBattle, sampleFile } from './battleReports';

const RESULTS: Record<string, number> = {
  won: BattleResultEnum.WIN,
  lost: BattleResultEnum.FAIL,
  even: BattleResultEnum.EVEN,
};

const team = (teamName: string, teamNum: number) => ({
  teamName,
  teamNum,
  teamInfoAry: Array.from({ length: teamNum }, (_, index) => {
    const playerName = `${teamName}${index}`;
    return { playerName, maxWin: 0, attackEncourage: 0, defenseEncourage: 0 };
  }),
});

/**
 * Report of a battle between the teams 甲 and 乙, described by its battles such as "0-1 won": the
 * attacker's and the defender's index, and the result for the side that begins. This is the
 * attacker, or in "0-1 won by 乙" the defender.
 */
export function teamBattle(
  attackers: number,
  defenders: number,
  battles: string[],
  changes: Partial<GroupReport> = {},
): BattleReportGroup {
  const told = battles.map((battle, index) => {
    const [, attackIdx, defenseIdx, result, beginner] = /(\d)-(\d) (\w+)(.*)/.exec(battle)!;
    const sides = [`甲${attackIdx}`, `乙${defenseIdx}`];
    if (beginner) sides.reverse();
    const report = new BattleReport(
      sampleFile({
        reportId: `230a0514030${index}`,
        atker: { ...sampleBattle.atker, name: sides[0]! },
        defenser: { ...sampleBattle.defenser, name: sides[1]! },
        result: RESULTS[result!] ?? 0,
      }),
    );
    return { attackIdx: Number(attackIdx), defenseIdx: Number(defenseIdx), report };
  });
  const group = new BattleReportGroup(
    writeWhole(groupReport, {
      reportNum: told.length,
      battleType: BattleGroupTypeEnum.BATTLE_PVP,
      atkTeam: team('甲', attackers),
      defTeam: team('乙', defenders),
      battleReportAry: told.map(({ report, ...battle }) => {
        return { ...battle, reportId: report.reportId, report: undefined };
      }),
      battleResult: BattleResultEnum.WIN,
      battleRewardAry: [],
      ...changes,
    }),
  );
  for (const { report } of told) group.pushReport(report);
  return group;
}
