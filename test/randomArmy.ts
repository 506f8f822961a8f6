/*
 * Builds armies by chance from the practice server's tables. All choices come from the dice passed
 * in, so their order matters: another draw in between changes the armies that a seed gives.
 */
import type { Army } from '../practice/battle/Army';
import { armyOfTroop } from '../practice/battle/armies';
import type { Dice } from '../practice/battle/Dice';
import { chooseGenerals } from '../practice/game/general/generals';
import { rowsOf } from '../practice/tables';

const generals = chooseGenerals(200);
const soldiers = Object.keys(rowsOf('Soldier', 'Soldier')).map(Number);
const PLACES = [1, 2, 3, 4, 5, 6, 7, 8, 9];
const STRATEGIES = [0, 741, 746, 751, 756];

/** The army of any lord: one to nine troops of any soldiers under any generals. */
export function randomArmy(name: string, dice: Dice): Army {
  // Place 5 is taken without a draw, so no army is empty. The others are each filled with a chance
  // of 0.6.
  const places = PLACES.filter((place) => place === 5 || dice.chance(0.6));
  return armyOfTroop({
    name,
    formationId: 1,
    masterSkill: dice.choose(STRATEGIES),
    Army: places.map((location) => ({
      location,
      generalId: dice.choose(generals),
      level: 60,
      soldierId: dice.choose(soldiers),
      soldierNum: 500 + Math.floor(dice.next() * 4000),
    })),
  });
}
