import type { Role } from '@/cache/role/Role';
import { furnishCity } from './sampleCity';

/** Gives the player on the stage a city, whose level is his own, and goods. */
export function furnish(role: Role): void {
  role.resetVars();
  furnishCity(role);
  role.gold = 12_580;
  role.money = 12_586_000;
  role.food = 864_000;
  role.geste = 35_000;
  role.militaryOrder = 18;
}
