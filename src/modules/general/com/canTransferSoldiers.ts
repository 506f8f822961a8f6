/*
 * Takes the needs for the level of the general's soldier and compares them with the general and
 * the player's role; all four minimums must hold, and meeting one exactly is enough.
 */
import { Account } from '@/cache/account/Account';
import { needsOfTransfer } from '@/rules/soldiers';
import type { GeneralData } from '@/static_data/GeneralData';
import { StaticData } from '@/static_data/StaticData';

/** Whether a general's soldiers can rise to the next level. */
export function canTransferSoldiers(general: GeneralData): boolean {
  const soldier = StaticData.instance.soldier.getSoldierById(general.soldier_id_1);
  const needs = soldier && needsOfTransfer(soldier.level);
  if (!needs) {
    // No soldier row, or no needs for its level, means no rise.
    return false;
  }
  const { money, towerTierCount } = Account.get().role;
  return (
    general.level >= needs.level &&
    general.reincarnation_times >= needs.rebirths &&
    money >= needs.money &&
    towerTierCount >= needs.tower
  );
}
