import { Account } from '@/cache/account/Account';
import { StaticData } from '@/static_data/StaticData';

const LAST_FIND_TYPE = 14;

/** The kinds of income that the player has missed and can get back. */
export function findTypesOnOffer() {
  const { role } = Account.get();
  const { types } = StaticData.instance;
  return Array.from({ length: LAST_FIND_TYPE }, (_, index) =>
    types.getTypeInfoById(index + 1, 'Find'),
  )
    .filter((row) => row !== null)
    .filter(({ ident, level }) => level <= role.level && role._isCouldFind(ident));
}
