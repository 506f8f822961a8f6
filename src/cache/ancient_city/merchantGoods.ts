/*
 * Reads the wares of two merchants from static data, both through one shared reader that differs
 * only in the table class it is given.
 */
import { AncientGoldTradeJson } from '@/static_data/AncientGoldTradeJson';
import { type AncientGoodsRow, AncientTradeJson } from '@/static_data/AncientTradeJson';
import { StaticData } from '@/static_data/StaticData';

/** Goods of a merchant, in the order of his table. */
function goodsOf(clazz: typeof AncientTradeJson): AncientGoodsRow[] {
  const file = StaticData.instance.getByName(clazz.FILE_NAME);
  // Without the file the merchant simply has no goods.
  return file ? Object.values(new clazz(file).json) : [];
}

export const jadeGoods = (): AncientGoodsRow[] => goodsOf(AncientTradeJson);
export const goldGoods = (): AncientGoodsRow[] => goodsOf(AncientGoldTradeJson);
