import { announce } from '@/core/common/announce';
import { qualityOf } from '@/core/common/goods';
import { ViewModule } from '@/core/enum/ViewModule';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { getText } from '@/utils/getText';
import { inShort } from '@/utils/inShort';

/** The highest: so does whatever comes in one quality only. */
const HIGHEST = 7;

/** Goods that nobody wins every day come onto the stage, under a title of four letters. */
export function announceGoods(title: string, goods: readonly CostInfoData[]): void {
  if (goods.length > 0) {
    announce(ViewModule.WON_VIEW, ...goods.map((one) => describe(title, one)));
  }
}

const describe = (title: string, goods: CostInfoData) => ({
  title: getText(title),
  name: goods.name,
  quality: qualityOf(goods) ?? HIGHEST,
  picture: goods.icon,
  saying: goods.num > 1 ? `×${inShort(goods.num)}` : '',
});
