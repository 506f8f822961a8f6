import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import type { Label, Sprite } from '@/engine';
import type { CostInfoData } from '@/static_data/CostInfoData';
import type { KitSprite } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { inShort } from '@/utils/inShort';
import { qualityOf } from './goods';

const RESOURCE = 2;
const GOLD = 4;
/** Whole ones, and all longer numbers, are written in ten thousands. */
const TEN_THOUSAND = 10_000;
const MOST_DIGITS = 6;

/** Shows a reward before the ground of its quality, and how much of it there is. */
export function fillCell(ground: KitSprite, icon: Sprite, count: Label, goods: CostInfoData): void {
  const { type, num } = goods;
  const quality = qualityOf(goods) ?? (type === Kind.GOLD ? GOLD : RESOURCE);
  ground.part = `ui/kit/cells/${quality}`;
  showAsyncImage(icon, goods.icon);
  const isShort = num % TEN_THOUSAND > 0 && String(num).length <= MOST_DIGITS;
  count.text = isShort ? num : inShort(num, 0);
}
