import { Account } from '@/cache/account/Account';
import { StaticData } from '@/static_data/StaticData';
import type { TowerFloor } from '@/static_data/TowerFloor';
import { getText } from '@/utils/getText';
import { sum } from '@/utils/sum';

/** Share of their full number of soldiers below which the generals need more. */
const FULL = 0.8;
/** Levels by which the enemy is too strong. */
const TOO_HIGH = 10;

/** Why the guards of the present floor may have won, and what helps against it. */
export function adviseClimber(): string {
  const { role } = Account.get();
  const team = [...(role.formation.getDefaultFormation()?.generals.values() ?? [])]
    .map((id) => role.general.getGeneralById(Number(id)))
    .filter((general) => general !== undefined);
  const men = sum(team.map((general) => role.general.getGeneralCurrentSoldiers(general)));
  if (men < FULL * sum(team.map(({ max_soldiers }) => max_soldiers)) || men === 0) {
    return getText('tower.advice.soldiers');
  }
  const file = StaticData.instance.getByName(`tower/lv_${role.towerTierCount + 1}`);
  const { level = 0, name = '' } = (file?.json as TowerFloor | undefined)?.Troop[0] ?? {};
  if (level > TOO_HIGH + sum(team.map((general) => general.level)) / team.length) {
    return getText('tower.advice.level', level);
  }
  return getText('tower.advice.arms', name);
}
