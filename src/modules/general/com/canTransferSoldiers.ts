import { Account } from '@/cache/Account';
import { SOLDIER_LEVEL } from '@/core/enum/TypeEnum';
import type { GeneralData } from '@/static_data/GeneralData';
import { StaticData } from '@/static_data/StaticData';

interface Needs {
  level?: number;
  rebirths?: number;
  money?: number;
  tower?: number;
}

/** What the step from each soldier level asks. */
const NEEDS: Partial<Record<number, Needs>> = {
  [SOLDIER_LEVEL.LVL_0]: { level: 20 },
  [SOLDIER_LEVEL.LVL_1]: { level: 40 },
  [SOLDIER_LEVEL.LVL_2]: { rebirths: 10, money: 1000, tower: 40 },
  [SOLDIER_LEVEL.LVL_3]: { rebirths: 20, money: 6000, tower: 140 },
};

/** Whether a general's soldiers can rise to the next level. */
export function canTransferSoldiers(general: GeneralData): boolean {
  const soldier = StaticData.instance.soldier.getSoldierById(general.soldier_id_1);
  if (!soldier || soldier.level >= SOLDIER_LEVEL.LVL_MAX) {
    return false;
  }
  const { money, towerTierCount } = Account.get().role;
  const needs = NEEDS[soldier.level] ?? {};
  return (
    general.level >= (needs.level ?? 0) &&
    general.reincarnation_times >= (needs.rebirths ?? 0) &&
    money >= (needs.money ?? 0) &&
    towerTierCount >= (needs.tower ?? 0)
  );
}
