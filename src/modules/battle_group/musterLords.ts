import { BattleGroupTroopTypeEnum, BattleResultEnum } from '@/core/enum/BattleEnum';
import type BattleReport from '@/utils/BattleReport';
import type { BattleSide } from '@/utils/BattleReport';
import type BattleReportGroup from '@/utils/BattleReportGroup';
import { findPlayer } from './findPlayer';
import { isToldReversed } from './isToldReversed';
import { Lord } from './Lord';
import { nameAlone } from './nameAlone';

const { ATTACK, DEFENSE } = BattleGroupTroopTypeEnum;

/** The members of both teams, by their places there. */
export type Lords = Readonly<Record<BattleGroupTroopTypeEnum, readonly Lord[]>>;

/** Lords in a team battle, with everything that its reports contain about them. */
export function musterLords(group: BattleReportGroup): Lords {
  const player = findPlayer(group);
  const [attackers, defenders] = [group.atkTeam, group.defTeam].map(({ teamInfoAry }) =>
    teamInfoAry.map((member) => new Lord(nameAlone(member.playerName), member === player)),
  );
  for (const battle of group.battleReportAry) {
    const { report, attackIdx, defenseIdx } = battle;
    if (report) {
      const sides = [report.atker, report.defenser];
      const [attack, defense] = isToldReversed(group, battle) ? sides.reverse() : sides;
      attackers[attackIdx]?.tell(attack, defense, isBeaten(report, attack));
      defenders[defenseIdx]?.tell(defense, attack, isBeaten(report, defense));
    }
  }
  return { [ATTACK]: attackers, [DEFENSE]: defenders };
}

/** Whether a side is out of the battle after its fight. */
function isBeaten({ atker, defenser, result }: BattleReport, side: BattleSide): boolean {
  if (result === BattleResultEnum.EVEN) {
    return atker.isDead() && defenser.isDead();
  }
  return side === (result === BattleResultEnum.WIN ? defenser : atker);
}
