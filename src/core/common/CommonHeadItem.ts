/*
 * Shows how much the player holds of one resource, with its picture and an add icon where the
 * type's table entry has a `forward`. The `resType` setter and `start` both lead to `_refresh`,
 * which draws nothing until `start` has run; a type set earlier is only stored and drawn then.
 */
import { VexaPath } from '@/config/VexaPath';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Label, Node, ref, Sprite } from '@/engine';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getResourceNum } from '@/utils/holdings';
import { countGoods } from './countGoods';
import { UIItem } from './UIItem';

/** Amount of one resource. A tap shows where to get more. */
export class CommonHeadItem extends UIItem {
  private _resIcon = ref(Sprite, 'res_icon');
  private _resValue = ref(Label, 'res_value');
  private _addIcon = ref(Node, 'add_icon');

  private _resType = REWARD_GOODS_TYPE.EMPTY;
  private _isStart = false;

  set resType(type: REWARD_GOODS_TYPE) {
    this._resType = type;
    this._refresh();
  }

  override start(): void {
    this._isStart = true;
    this._refresh();
  }

  onTap(): void {
    if (this._hasWays) {
      UIManager.instance.open(ViewModule.RES_WAY_VIEW, this._resType);
    }
  }

  /**
   * A type without a table entry counts as having no ways, which hides the icon and leaves a tap
   * without effect.
   */
  private get _hasWays(): boolean {
    return Boolean(StaticData.instance.types.getCostTypeById(this._resType)?.forward);
  }

  private _refresh(): void {
    if (!this._isStart) {
      return;
    }
    const type = this._resType;
    this._addIcon.active = this._hasWays;
    showAsyncImage(this._resIcon, `${VexaPath.IMAGES_UI}common/icon/res_${type}`);
    countGoods(this._resValue, type, getResourceNum(type));
  }
}
