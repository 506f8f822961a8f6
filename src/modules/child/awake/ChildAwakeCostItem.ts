/*
 * Shows one part of an event's price as a picture and a number, filled in by a single call for
 * each cost.
 */
import { Account } from '@/cache/account/Account';
import { VexaPath } from '@/config/VexaPath';
import { UIItem } from '@/core/common/UIItem';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Label, ref, Sprite } from '@/engine';
import type { AwakeCostData } from '@/static_data/AwakeCostData';
import { showAsyncImage } from '@/utils/asyncPictures';

const PICTURES: Partial<Record<number, string>> = {
  [Kind.GOLD]: 'res_2',
  [Kind.BUN]: 'd910_1',
  [Kind.MEAT]: 'd910_2',
  [Kind.WINE]: 'd910_3',
  [Kind.PEARL]: 'd910_4',
  [Kind.JADE]: 'd910_5',
  [Kind.CENSER]: 'd910_6',
};
const INKS = { plain: 0xffffb0, reduced: 0x20ef4c } as const;

/** Part of an event's price. */
export class ChildAwakeCostItem extends UIItem {
  private _icon = ref(Sprite, 'spBG/icon');
  private _val = ref(Label, 'val');

  initData({ costType, minValue, isMultiplyLv, isDiscount }: AwakeCostData): void {
    const picture = PICTURES[costType];
    // A kind without a picture keeps the icon as it is; the amount is still written.
    if (picture) {
      showAsyncImage(this._icon, VexaPath.IMAGES_RES_TYPE + picture);
    }
    // A minValue of 5 at level 20 shows 100 if the price grows with the level, otherwise 5.
    this._val.text = String(minValue * (isMultiplyLv ? Account.get().role.level : 1));
    this._val.node.color = isDiscount ? INKS.reduced : INKS.plain;
  }
}
