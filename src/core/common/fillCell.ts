import type { Label, Sprite } from '@/engine';
import type { CostInfoData } from '@/static_data/CostInfoData';
import type { KitSprite } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { inShort } from '@/utils/inShort';
import { groundOf } from './prizeQuality';

/** Whole ones, and all longer numbers, are written in ten thousands. */
const TEN_THOUSAND = 10_000;
const MOST_DIGITS = 6;

/** Shows a reward before the ground of its quality, and how much of it there is. */
export function fillCell(ground: KitSprite, icon: Sprite, count: Label, goods: CostInfoData): void {
  const { num } = goods;
  ground.part = groundOf(goods);
  showAsyncImage(icon, goods.icon);
  const isShort = num % TEN_THOUSAND > 0 && String(num).length <= MOST_DIGITS;
  count.text = isShort ? num : inShort(num, 0);
}
