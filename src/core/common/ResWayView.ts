/*
 * Looks up one resource type in the static tables and shows its texts, its icon and the ways that
 * its row names. `init` only stores the type and `start` reads it, so `init` has to come first.
 * Texts and ways are set once, while the amount is written again at each resource or material
 * event.
 */
import { EventEnum } from '@/core/enum/EventEnum';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { Label, ref, Sprite } from '@/engine';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getResourceNum } from '@/utils/holdings';
import { PopView } from './PopView';
import { TableView } from './TableView';

/** Window with the description of a resource, the player's amount, and places to get more. */
export class ResWayView extends PopView {
  private _resName = ref(Label, 'panel/res_name');
  private _resCount = ref(Label, 'panel/res_count');
  private _resDesc = ref(Label, 'panel/res_desc');
  private _resIcon = ref(Sprite, 'panel/res_cell/res_icon');
  private _ways = ref(TableView, 'panel/scrool');

  private _resType = REWARD_GOODS_TYPE.EMPTY;

  override init(resType: number | string): void {
    this._resType = Number(resType);
  }

  override start(): void {
    super.start();
    const { types } = StaticData.instance;
    const row = types.getCostTypeById(this._resType);
    this._resName.text = row?.name ?? '';
    this._resDesc.text = row?.desc ?? '';
    const icon = types.getCostTypeIconPath(this._resType);
    showAsyncImage(this._resIcon, picturePath(icon));

    // `forward` holds ids separated by commas: "3,8" asks for the rows 3 and 8. Ids without a row
    // drop out, so the count passed on covers only the ways found.
    const ways = (row?.forward ?? '')
      .split(',')
      .map((id) => types.getTypeInfoById(id, 'Forward'))
      .filter((way) => way !== null);
    this._ways.init(ways.length, ways);
    this._showCount();
    this.on(EventEnum.CHARACTER_RES_UPDATE, this._showCount);
    this.on(EventEnum.MATERIAL_UPDATE, this._showCount);
  }

  private _showCount(): void {
    this._resCount.text = getResourceNum(this._resType);
  }
}
