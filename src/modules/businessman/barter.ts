import { Account } from '@/cache/account/Account';
import type { BusinessExchangeRow } from '@/static_data/BusinessExchange';
import { StaticData } from '@/static_data/StaticData';
import { getResourceNum } from '@/utils/holdings';

/** Goods that the businessman takes for others. Fragments of divine stones are an exchange of their own. */
export interface Barter {
  readonly isStone: boolean;
  readonly row: BusinessExchangeRow;
}

export function allBarters(): Barter[] {
  const { businessExchange } = StaticData.instance;
  return ['Epiphany', 'DeityStone'].flatMap((kind) =>
    Object.values(businessExchange.getItemByKey(kind) ?? {}).map((row) => {
      return { isStone: kind === 'DeityStone', row };
    }),
  );
}

/** Player's amount of a kind of goods, or of one item of it, which may lie among the materials. */
export function heldOf(kind: number, id: number): number {
  const { material } = Account.get().role;
  return id
    ? material.getResourceCount(kind, id) || material.getMaterialCountById(id)
    : getResourceNum(kind);
}

/** Number of times that the player can make an exchange. */
export const mostOf = ({ row }: Barter): number =>
  Math.floor(heldOf(row.costType, row.costValue) / row.costNum);
