/*
 * Fights a battle between two random teams and reads it back from the files that the battlefield
 * saves. These are kept in a map by their ids, since the report of the group names those of its
 * members only by id. The seed feeds both the dice for the armies and the fight.
 */
import BattleReport from '@/utils/BattleReport';
import BattleReportGroup from '@/utils/BattleReportGroup';
import { Battlefield } from '../practice/battle/Battlefield';
import { Dice } from '../practice/battle/Dice';
import { randomArmy } from './randomArmy';

const NAMES = '刘玄德 关云长 张翼德 赵子龙 马孟起 曹孟德 夏侯妙才 许仲康 孙仲谋 周公瑾'.split(' ');

/** The report of a battle between two teams of one to five lords, with those of its members' battles. */
export function randomTeamFight(seed: number): BattleReportGroup {
  const dice = new Dice(seed);
  const team = (name: string, names: string[]) => {
    // Of five names a draw of 0.5 takes 1 + floor(2.5), the first three.
    const armies = names.slice(0, 1 + Math.floor(dice.next() * names.length));
    return { name, armies: armies.map((lord) => randomArmy(lord, dice)) };
  };
  const files = new Map<string, Uint8Array<ArrayBuffer>>();
  const battlefield = new Battlefield({
    save(write) {
      // The number of files saved so far keeps the ids apart: they end in 100, 101 and so on.
      const id = `240b020304${files.size + 100}`;
      files.set(id, Uint8Array.from(write(id)));
      return id;
    },
  });
  const [attackers, defenders] = [
    team('先锋军', NAMES.slice(0, 5)),
    team('虎威营', NAMES.slice(5)),
  ];
  const { reportId } = battlefield.fightTeams(attackers, defenders, { seed });
  const group = new BattleReportGroup(files.get(reportId)!);
  for (const battle of group.battleReportAry) {
    group.pushReport(new BattleReport(files.get(battle.reportId)!));
  }
  return group;
}
