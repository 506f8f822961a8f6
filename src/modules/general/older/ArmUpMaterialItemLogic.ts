/*
 * Fills one line of a reinforcement's price with the picture and name of a material, the amount
 * needed and the amount the account holds. The held amount is looked up by the id, so it shows
 * even when no material row is passed.
 */
import { Account } from '@/cache/account/Account';
import { UIView } from '@/core/common/UIView';
import { Label, ref, Sprite } from '@/engine';
import type { MaterialRow } from '@/static_data/MaterialData';
import { picturePath } from '@/static_data/picturePath';
import { INK } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { inShort } from '@/utils/inShort';

/** A material that a reinforcement takes: how much of it, and how much there is. */
export class ArmUpMaterialItemLogic extends UIView {
  private _name = ref(Label, 'material_name');
  private _count = ref(Label, 'material_icon/count');
  private _icon = ref(Sprite, 'material_icon/icon');

  override init(_panel: UIView, need: number, material: MaterialRow | null, id: number): void {
    const held = Account.get().role.material.getMaterialCountById(id);
    this._name.text = material?.name ?? '';
    // The need is written in full; only the held amount is shortened.
    this._count.text = `${need}/${inShort(held)}`;
    if (held > need) {
      this._count.node.color = INK.gain;
    }
    showAsyncImage(this._icon, picturePath(material?.icon));
  }
}
