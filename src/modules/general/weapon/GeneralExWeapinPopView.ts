/*
 * Shows a single weapon in an info box that start builds from a prefab. The weapon given to init
 * is kept until then, and without one the box is added but left unfilled.
 */
import { UIView } from '@/core/common/UIView';
import { instantiate, Node, prefabRef, ref } from '@/engine';
import type { ExclusiveWeaponData } from '@/static_data/ExclusiveWeaponData';
import { WeaponInfoBox } from './WeaponInfoBox';

/** Lets an exclusive weapon be looked at. */
export class GeneralExWeapinPopView extends UIView {
  _infoBoxPrefab = prefabRef();

  private _place = ref(Node, 'weaponInfoBox');
  private _weapon: ExclusiveWeaponData | undefined;

  override init(weapon?: ExclusiveWeaponData): void {
    this._weapon = weapon;
  }

  override start(): void {
    super.start();
    const box = instantiate(this._infoBoxPrefab);
    this._place.addChild(box);
    if (this._weapon) {
      box.getComponent(WeaponInfoBox)?.setData(this._weapon);
    }
  }
}
