/*
 * Draws one return as a tile with icon, ground, amount and tips. init only keeps the record and
 * onLoad reads it without a check, so init has to run before the node is loaded.
 */
import { groundOf } from '@/core/common/prizeQuality';
import { UIItem } from '@/core/common/UIItem';
import { Label, ref, Sprite } from '@/engine';
import type { Return } from '@/rules/generalReturns';
import { getCostInfo } from '@/static_data/costInfo';
import { KitSprite } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { inShort } from '@/utils/inShort';
import { StaticDataUtil } from '@/utils/StaticDataUtil';

/** Return of an inheritance. */
export class InheritReturnItem extends UIItem {
  private _num = ref(Label, 'num');
  private _quality = ref(KitSprite, 'quality');
  private _icon = ref(Sprite, 'icon');

  private _info!: Return;

  override init(info: Return): void {
    this._info = info;
  }

  override onLoad(): void {
    super.onLoad();
    const { type, ident, num } = this._info;
    const info = getCostInfo(type, ident, num);
    // The same cost info feeds tips, ground and icon, so the three agree.
    StaticDataUtil.registTipsByCostInfo(info, this._icon.node);
    this._quality.part = groundOf(info);
    showAsyncImage(this._icon, info.icon);
    this._num.text = inShort(num);
  }
}
