import { Account } from '@/cache/account/Account';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import type { ShopItemInfo } from '@/network/protocol/ProtocolShopItem';
import { amountOfGoods, isStamp } from '@/rules/shop';
import type { StampRow } from '@/static_data/EtchedJson';
import { itemOf } from '@/static_data/itemOf';
import type { ShopItemRow } from '@/static_data/ShopItemJson';
import { StaticData } from '@/static_data/StaticData';

/** Description of goods, with more fields for equipment. */
export interface GoodsDescription {
  name: string;
  icon: string;
  qualityType?: number;
  type?: number;
  level?: number;
  needLevel?: number;
  effectType?: number;
  effectValue?: number;
  effect?: number;
  Content?: readonly { content: string }[];
}

/** Goods as they lie on the shelf: what the server has said of them, with their price and description. */
export interface ShopGoods extends ShopItemInfo {
  buy_type: number;
  /** After the discount. */
  buy_cost: number;
  shop_item: ShopItemRow;
  ob_json: GoodsDescription;
}

const { GOLD, ATTACK, DEFENSE, PRIVATES } = REWARD_GOODS_TYPE;

/** Number of pieces, or amount, for the price. */
export function countOf({ shop_item, value }: ShopGoods): number {
  const { resourceType: kind } = shop_item;
  return isStamp(kind) ? 1 : amountOfGoods(kind, value, Account.get().role.level);
}

/** The tag on which a price stands, and the colour of its number. */
export const tagFor = (money: REWARD_GOODS_TYPE): string =>
  `ui/scenes/shop/price/${money === GOLD ? 'gold' : 'silver'}`;
export const inkFor = (money: REWARD_GOODS_TYPE): number => (money === GOLD ? 0xffff00 : 0xffffff);

/** Text after the level in the names of stamps. */
const STAMP_NAMES: Partial<Record<number, string>> = {
  [ATTACK]: 'etched.text6',
  [DEFENSE]: 'etched.text7',
  [PRIVATES]: 'etched.text8',
};

/**
 * The row of the goods' own table. Stamps are chosen by the server if it names one that there is, all others by the
 * shop's table.
 */
export function describeGoods(
  { resourceType: kind, value }: ShopItemRow,
  stamp: number,
): GoodsDescription {
  const { etched, localText, types } = StaticData.instance;
  const nameOfStamp = STAMP_NAMES[kind];
  if (nameOfStamp) {
    const known = etched.getEtchedByType(kind, stamp) ?? etched.getEtchedByType(kind, value);
    return describeStamp(kind, known, localText.getLangByKey(nameOfStamp));
  }
  const row = types.getCostTypeById(kind);
  return itemOf(kind, value) ?? { name: row?.name ?? '', icon: row?.icon96 ?? '' };
}

function describeStamp(kind: number, stamp: StampRow | null, name: string): GoodsDescription {
  const { icon = '', level = 0 } = stamp ?? {};
  return {
    name: level + name,
    icon: icon.includes('Item/') ? icon : `Item/${icon}`,
    type: kind,
    level,
  };
}
