import BattleReport from '@/utils/BattleReport';
import BattleReportGroup from '@/utils/BattleReportGroup';
import type { Army } from '../practice/battle/Army';
import { armyOfTroop } from '../practice/battle/armies';
import { Battlefield } from '../practice/battle/Battlefield';
import { Dice } from '../practice/battle/Dice';
import { chooseGenerals } from '../practice/game/generals';
import { rowsOf } from '../practice/tables';

const generals = chooseGenerals(200);
const soldiers = Object.keys(rowsOf('Soldier', 'Soldier')).map(Number);
const NAMES = '刘玄德 关云长 张翼德 赵子龙 马孟起 曹孟德 夏侯妙才 许仲康 孙仲谋 周公瑾'.split(' ');

/** The report of a battle between two teams of one to five lords, with those of its members' battles. */
export function randomTeamFight(seed: number): BattleReportGroup {
  const dice = new Dice(seed);
  const army = (name: string): Army =>
    armyOfTroop({
      name,
      formationId: 1,
      Army: [1, 2, 3, 4, 5, 6, 7, 8, 9]
        .filter((seat) => seat === 5 || dice.chance(0.6))
        .map((location) => ({
          location,
          generalId: dice.choose(generals),
          level: 60,
          soldierId: dice.choose(soldiers),
          soldierNum: 500 + Math.floor(dice.next() * 4000),
        })),
    });
  const team = (name: string, names: string[]) => {
    const armies = names.slice(0, 1 + Math.floor(dice.next() * names.length)).map(army);
    return { name, armies };
  };
  const files = new Map<string, Uint8Array<ArrayBuffer>>();
  const battlefield = new Battlefield({
    save(write) {
      const id = `240b020304${files.size + 100}`;
      files.set(id, Uint8Array.from(write(id)));
      return id;
    },
  });
  const [attackers, defenders] = [
    team('先锋军', NAMES.slice(0, 5)),
    team('虎贲营', NAMES.slice(5)),
  ];
  const { reportId } = battlefield.fightTeams(attackers, defenders, { seed });
  const group = new BattleReportGroup(files.get(reportId)!);
  for (const battle of group.battleReportAry) {
    group.pushReport(new BattleReport(files.get(battle.reportId)!));
  }
  return group;
}
