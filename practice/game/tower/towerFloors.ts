import type { TowerFloor, TowerGuardRow } from '@/static_data/TowerFloor';
import type { Army } from '../../battle/Army';
import { armyOfTroop } from '../../battle/armies';
import { readTable } from '../../tables';
import { makeGeneral } from '../general/generals';

/** Number of guards below the last one. */
const ORDINARY = 9;
/**
 * Soldiers as a share of the limit: for the first guard, the increase with each further one, and
 * for the last.
 */
const STRENGTH = { first: 0.7, more: 0.04, last: 1.15 };
/** Reduction of the number of troops for the first three guards, the next three, and the others. */
const FEWER = [2, 1, 0, 0];

const floors = new Map<number, TowerFloor>();

function readFloor(floor: number): TowerFloor {
  const known = floors.get(floor) ?? (readTable(`tower/lv_${floor}`).json as TowerFloor);
  floors.set(floor, known);
  return known;
}

export const guardsOf = (floor: number): TowerGuardRow[] => Object.values(readFloor(floor).Object);

/** Army of a guard, by his index: his own troop and those of the guards below him. */
export function armyOfGuard(floor: number, index: number): Army {
  const [{ armys, level, men = 1, ...troop }] = readFloor(floor).Troop;
  const guards = guardsOf(floor);
  const places = armys.split(',').filter((_, i) => i % 2 === 0);
  const count = Math.max(1, places.length - FEWER[Math.floor(index / 3)]);
  const share = index === ORDINARY ? STRENGTH.last : STRENGTH.first + index * STRENGTH.more;
  const troops = places.slice(0, count).map((location, helper) => {
    const guard = guards[helper === 0 ? index : (index + ORDINARY - helper) % ORDINARY];
    const { name, max_soldiers } = makeGeneral(guard.generalId, level);
    const soldierNum = Math.round(max_soldiers * share * men);
    return { ...guard, name, location: Number(location), level, soldierNum };
  });
  return armyOfTroop({ ...troop, name: troops[0].name, Army: troops });
}
