import { Account } from '@/cache/account/Account';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import type { ItemCastData } from '@/static_data/ItemCastData';

/** Texts about missing currencies. */
const LACKS: Partial<Record<number, string>> = {
  [Kind.COIN]: 'dialog.shop.moneyIsNotEnough',
  [Kind.PURPLE_JADE]: 'superbusiness.purplelack',
  [Kind.ORANGE_JADE]: 'superbusiness.orangelack',
};

/** Whether the player can pay. Other currencies are left to the server. */
export function isPaid({ costType, costValue }: ItemCastData): boolean {
  const { money, purpleJade, orangeJade } = Account.get().role;
  const held: Partial<Record<number, number>> = {
    [Kind.COIN]: money,
    [Kind.PURPLE_JADE]: purpleJade,
    [Kind.ORANGE_JADE]: orangeJade,
  };
  return costValue <= (held[costType] ?? Infinity);
}

/** Whether a number of pieces is in store. Items that will expire cannot be cast. */
export function isInStore(material: number, count: number, mayExpire = false): boolean {
  const stack = Account.get().role.equipment.castItemList.get(material);
  return stack !== undefined && stack.pieces >= count && (mayExpire || stack.expireTime <= 0);
}

/** The key of what the player is told when a cast cannot be; "" when it can. */
export function castFault(cast: ItemCastData, mayExpire = false): string {
  if (cast.levelLimit > Account.get().role.level) {
    return 'equip.cast.tip.1';
  }
  if (!isPaid(cast)) {
    return LACKS[cast.costType] ?? '';
  }
  const isReady = cast.itemList.every((material) => {
    const count = cast.itemList.filter((id) => id === material).length;
    return isInStore(material, count, mayExpire);
  });
  return isReady ? '' : 'etched.zhuzao.text11';
}
