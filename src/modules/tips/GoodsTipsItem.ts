import { UIItem } from '@/core/common/UIItem';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { Label, RichText, ref } from '@/engine';
import { getCostInfo } from '@/static_data/costInfo';
import { itemOf } from '@/static_data/itemOf';
import { TipPicture } from './TipPicture';

/** A tip about one kind of goods. It is drawn once, when it comes onto the screen. */
export abstract class GoodsTipsItem extends UIItem {
  protected _picture = ref(TipPicture, 'head');
  protected _resName = ref(Label, 'head/lines/res_name');
  protected _level = ref(Label, 'head/lines/level');
  protected _des = ref(RichText, 'des');

  protected _type = REWARD_GOODS_TYPE.EMPTY;
  protected _ident = 0;

  override init(type: REWARD_GOODS_TYPE, ident: number): void {
    this._type = type;
    this._ident = ident;
  }

  override onLoad(): void {
    this._initUI();
  }

  protected abstract _initUI(): void;

  /** Shows picture and name; on demand in the colour of the quality. */
  protected _showGoods(isColored = false): void {
    const { name, icon, color } = getCostInfo(this._type, this._ident);
    this._picture.show(icon, itemOf(this._type, this._ident)?.qualityType);
    this._resName.text = name;
    if (isColored) {
      this._resName.node.color = color;
    }
  }
}
