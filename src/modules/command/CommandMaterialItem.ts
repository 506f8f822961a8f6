/*
 * Shows one entry of a reward list, taking its picture and name from the static data by the
 * material's id.
 */
import { UIItem } from '@/core/common/UIItem';
import { Label, ref, Sprite } from '@/engine';
import type { DispatchRewardItem } from '@/network/protocol/ProtocolCommand';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';

/** A material and how much of it. */
export class CommandMaterialItem extends UIItem {
  private _sp = ref(Sprite, 'sp');
  private _lb = ref(Label, 'lb');
  private _name = ref(Label, 'name');

  initItem({ id, num }: DispatchRewardItem): void {
    const { material } = StaticData.instance;
    showAsyncImage(this._sp, material.getIconById(id) ?? '');
    // num arrives as text and is shown as it is, without shortening; a missing icon above falls
    // back to an empty path.
    this._lb.text = num;
    this._name.text = material.getMaterialNameById(id);
  }
}
