import { UIItem } from '@/core/common/UIItem';
import { Label, Node, ref, Sprite } from '@/engine';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { QUALITY_INK } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';

/** A place in somebody's army, with the general who stands there. */
export class ArenaPlaceView extends UIItem {
  private _general = ref(Node, 'general');
  private _frame = ref(Sprite, 'general/frame');
  private _icon = ref(Sprite, 'general/icon');
  private _name = ref(Label, 'general/name');

  /** Shows a general by his id, 0 for nobody, in the look that he wears. */
  show(id: number, skinId = 0): void {
    const { general, generalSkin } = StaticData.instance;
    const row = general.getItemById(id);
    this._general.active = row !== null;
    if (row) {
      const icon = generalSkin.getItemById(skinId)?.icon ?? row.icon;
      showAsyncImage(this._frame, general.getGeneralQualitySpriteById(id));
      showAsyncImage(this._icon, picturePath(icon));
      this._name.text = row.name;
      this._name.node.color = QUALITY_INK[row.qualityType];
    }
  }
}
