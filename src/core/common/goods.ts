import { Account } from '@/cache/account/Account';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import type { CostInfoData } from '@/static_data/CostInfoData';
import type { GeneralRow } from '@/static_data/GeneralJson';
import { itemOf } from '@/static_data/itemOf';
import { StaticData } from '@/static_data/StaticData';
import { StaticDataUtil } from '@/utils/StaticDataUtil';

/** The number of a resource is its amount, which changes. */
export const areSame = (one: CostInfoData, other: CostInfoData): boolean =>
  one.type === other.type && (StaticDataUtil.getIsRes(one.type) || one.ident === other.ident);

/** Quality of goods; undefined if there is only one. A token has that of its general. */
export function qualityOf(goods: CostInfoData): number | undefined {
  return (generalOf(goods) ?? itemOf(goods.type, goods.ident))?.qualityType;
}

/** The general whom a token stands for. */
export function generalOf({ type, ident }: CostInfoData): GeneralRow | null {
  const { token, general } = StaticData.instance;
  const row = type === REWARD_GOODS_TYPE.TOKEN ? token.getItemById(ident) : null;
  return row && general.getItemById(row.generalId);
}

/** Whether a general serves the player, also on the appointment stage, where he is another one. */
export function isServing(generalId: number): boolean {
  const { generalList, inheritCellGenerals } = Account.get().role.general;
  return generalList.has(generalId) || [...inheritCellGenerals.values()].includes(generalId);
}

/** Whether a general serves the player, or waits to be recruited. */
export const isKnown = (generalId: number): boolean =>
  isServing(generalId) || Account.get().role.general.recruitList.has(generalId);
