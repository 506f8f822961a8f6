import type { Role } from '@/cache/Role';
import { furnishCity } from './sampleCity';

const LEVEL = 86;

/** Gives the player on the stage a level and goods. */
export function furnish(role: Role): void {
  role.resetVars();
  Object.defineProperty(role, 'level', { value: LEVEL });
  role.gold = 12_580;
  role.money = 12_586_000;
  role.food = 864_000;
  role.geste = 35_000;
  role.militaryOrder = 18;
  furnishCity(role);
}
