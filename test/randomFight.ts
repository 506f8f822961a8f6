import BattleReport from '@/utils/BattleReport';
import { Battlefield } from '../practice/battle/Battlefield';
import { Dice } from '../practice/battle/Dice';
import { randomArmy } from './randomArmy';

/** The report of a fight between any two armies; the same seed gives the same fight. */
export function randomFight(seed: number): BattleReport {
  const dice = new Dice(seed);
  const id = '240b02030405678';
  let file = new Uint8Array();
  const battlefield = new Battlefield({
    save(write) {
      file = Uint8Array.from(write(id));
      return id;
    },
  });
  battlefield.fight(randomArmy('刘玄德', dice), randomArmy('曹孟德', dice), { seed });
  return new BattleReport(file);
}
