/*
 * Draws one reward as a picture on a ground, with a shortened count. init only stores the three
 * values; onLoad and start read them, so init has to come first, as in SupremacyTaskItem, which
 * calls it before the node joins its container.
 */
import { CommonTips } from '@/core/common/CommonTips';
import { groundOf } from '@/core/common/prizeQuality';
import { UIItem } from '@/core/common/UIItem';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { Label, ref, Sprite } from '@/engine';
import { getCostInfo } from '@/static_data/costInfo';
import { KitSprite } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { inShort } from '@/utils/inShort';
import { StaticDataUtil } from '@/utils/StaticDataUtil';

/** Reward of a stage; a tap shows its description. */
export class SupremacyRewardItem extends UIItem {
  private _quality = ref(KitSprite, 'quality');
  private _icon = ref(Sprite, 'icon');
  private _num = ref(Label, 'num');

  private _costType = REWARD_GOODS_TYPE.EMPTY;
  private _ident = 0;
  private _count = 0;

  override init(costType: REWARD_GOODS_TYPE, ident: number, count: number): void {
    this._costType = costType;
    this._ident = ident;
    this._count = count;
  }

  override onLoad(): void {
    super.onLoad();
    const path = StaticDataUtil.getTipsPfb(this._costType, this._ident);
    // Goods for which no path is found get no CommonTips.
    if (path) {
      const tips = this.node.addComponent(CommonTips);
      tips.pfbFun = () => path;
      // Reads the fields when the function is called, and passes the full count, not the shortened
      // one of the label.
      tips.paramFun = () => [this._costType, this._ident, this._count];
    }
  }

  override start(): void {
    const goods = getCostInfo(this._costType, this._ident);
    this._quality.part = groundOf(goods);
    showAsyncImage(this._icon, goods.icon);
    this._num.text = inShort(this._count);
  }
}
