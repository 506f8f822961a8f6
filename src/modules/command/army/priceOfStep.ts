import { Account } from '@/cache/account/Account';
import { COUNTRY_TYPE } from '@/core/enum/TypeEnum';
import { booksForTraining, type ForcePrice, priceOfForce } from '@/rules/eliteForces';
import type { CommandSoldierData } from '@/static_data/CommandSoldierData';

/** Price of a new force, or of the next training level of an owned one. */
export function priceOfStep({
  lockStatus,
  campId,
  lvUpMap,
  level,
}: CommandSoldierData): ForcePrice {
  const { command, countryId } = Account.get().role;
  if (lockStatus) {
    const books = lvUpMap.get(level)?.Reward[0]?.num ?? 0;
    return { gold: 0, books: booksForTraining(books, campId, countryId) };
  }
  const isNeutral = campId === COUNTRY_TYPE.QUN;
  return priceOfForce(campId, isNeutral ? command.neutralCountryNum : command.enmeyCountryNum);
}
