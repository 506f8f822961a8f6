import type { Role } from '@/cache/Role';
import { BuildEnum } from '@/core/enum/BuildEnum';

const LEVEL = 86;

/** Gives the player on the stage a city, whose level is his own, and goods. */
export function furnish(role: Role): void {
  role.resetVars();
  for (const id of Object.values(BuildEnum).filter((value) => typeof value === 'number')) {
    role.mainCity.buildMap.set(id, { id, build_type: id, cur_level: LEVEL });
  }
  role.gold = 12_580;
  role.money = 12_586_000;
  role.food = 864_000;
  role.geste = 35_000;
  role.militaryOrder = 18;
}
