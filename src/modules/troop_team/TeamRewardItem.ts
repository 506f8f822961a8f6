import { groundOf } from '@/core/common/prizeQuality';
import { UIItem } from '@/core/common/UIItem';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Label, Picture, ref, Sprite } from '@/engine';
import { getCostInfo } from '@/static_data/costInfo';
import { StaticData } from '@/static_data/StaticData';
import { KitSprite } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { StaticDataUtil } from '@/utils/StaticDataUtil';

/** Kinds with a picture; of others only the number is shown. */
const PICTURED: readonly Kind[] = [
  Kind.MATERIAL,
  Kind.SEAFOOD,
  Kind.REINFORCED,
  Kind.SKILL_CARD,
  Kind.ORANGE_JADE,
  Kind.EW_STONE,
  Kind.MILITARY,
];

/** Reward of each member for a beaten enemy, certain or possible. */
export class TeamRewardItem extends UIItem {
  /** Frames by probability, from the second class on. */
  _rateFrames: readonly string[] = [];

  private _ground = ref(KitSprite, '');
  private _icon = ref(Sprite, 'icon');
  private _rate = ref(Picture, 'rate');
  private _num = ref(Label, 'num');

  private _isDrop = false;
  private _iconPath = '';
  private _rateFrame = '';
  private _number = 0;

  /** An item that may lie with him. */
  InitType(itemId: number, rate: number): void {
    const rateClass = StaticData.instance.types.getRateIdent(rate) ?? 0;
    this._isDrop = true;
    this._rateFrame = this._rateFrames[rateClass + 1] ?? '';
    this._show(Kind.EQUIPMENT, itemId);
  }

  /** @param count of a thing that the value names; amounts are their own value */
  InitNum(costType: Kind, value: number, count = value): void {
    this._isDrop = false;
    this._number = count;
    this._show(costType, value);
  }

  refesh(): void {
    this._rate.node.active = this._isDrop;
    this._num.text = this._isDrop ? '' : this._number;
    if (this._isDrop) {
      this._rate.path = this._rateFrame;
    }
    showAsyncImage(this._icon, this._iconPath);
  }

  private _show(costType: Kind, value: number): void {
    const hasPicture = this._isDrop || PICTURED.includes(costType);
    const goods = getCostInfo(costType, value);
    this._ground.part = groundOf(goods);
    this._iconPath = hasPicture ? goods.icon : '';
    StaticDataUtil.registTipsByCostInfo(goods, this.node);
    this.refesh();
  }
}
