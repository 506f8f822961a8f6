import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import type { ArenaShopRow } from '@/static_data/ArenaShopJson';
import { StaticData } from '@/static_data/StaticData';
import { toInt } from '@/static_data/toInt';
import { ArenaShopCategoryView as Category } from './ArenaShopCategoryView';

/** Goods of an exchange shop, from whichever table they come. */
export interface ExchangeGoods {
  /** Kind, id of the thing, and number; an amount has the id 0. */
  readonly kind: Kind;
  readonly id: number;
  readonly num: number;
  /** Price in arena points or merit, depending on the shop. */
  readonly price: number;
  /** Id for the request. */
  readonly resourceId: number;
  /** The main-city level from which on it is sold. */
  readonly openLevel: number;
}

export const goodsOfArena = (row: ArenaShopRow): ExchangeGoods => ({
  kind: row.costType,
  id: row.value,
  num: row.num,
  price: row.price,
  resourceId: row.ident,
  openLevel: row.openLevel,
});

const forMerit = (kind: Kind, id: number, price: unknown, num = 1): ExchangeGoods => {
  return { kind, id, num, price: toInt(price), resourceId: id, openLevel: 0 };
};

/** Goods for merit by the kind of category; equipment only up to the player's level. */
const FOR_MERIT: Readonly<Record<number, (level: number) => ExchangeGoods[]>> = {
  [Category.ITEM_TYPE]: (level) =>
    StaticData.instance.equipment
      .getArmyExchangeItems()
      .filter(({ needLevel }) => toInt(needLevel) <= level)
      .map(({ ident, cost }) => forMerit(Kind.EQUIPMENT, ident, cost)),
  [Category.RESOURCE_TYPE]: () =>
    Object.values(StaticData.instance.cityFightExchange.getResource()).map((row) =>
      forMerit(row.refId, 0, row.price, row.value),
    ),
  [Category.ETCHED_TYPE]: () =>
    Object.values(StaticData.instance.cityFightExchange.getEtched()).map((row) =>
      forMerit(row.refId, row.quality, row.price),
    ),
  [Category.FAMOUS_TYPE]: () =>
    StaticData.instance.famous
      .getCityExchangeShopItems()
      .map(({ ident, needScore }) => forMerit(Kind.RARE, ident, needScore)),
};

export const goodsForMerit = (category: number, level: number): ExchangeGoods[] =>
  FOR_MERIT[category]?.(level) ?? [];
