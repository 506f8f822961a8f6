/*
 * Fills one titled block of soldier skins: a heading from the soldier table, then one item per
 * skin, copied from a different prefab depending on whether the skin is owned.
 */
import { UIItem } from '@/core/common/UIItem';
import { addCopy, Label, Node, prefabRef, ref } from '@/engine';
import { StaticData } from '@/static_data/StaticData';
import { type ArmSkin, ArmSkinItemLogic } from './ArmSkinItemLogic';

/** The skins of one kind of soldiers. */
export class ArmSkinGroupLogic extends UIItem {
  _preArmItemOwn = prefabRef();
  _preArmItemUnOwn = prefabRef();

  private _title = ref(Label, 'header/title');
  private _container = ref(Node, 'container');

  override init(generalId: number, key: number, skins: readonly ArmSkin[]): void {
    if (key > 0) {
      this._title.text = StaticData.instance.soldier.getSoldierById(key)?.name ?? '';
    }
    // Old items go first, so a second init replaces the list instead of adding to it.
    this._container.destroyChildren();
    for (const skin of skins) {
      addCopy(
        this._container,
        skin.is_own ? this._preArmItemOwn : this._preArmItemUnOwn,
        ArmSkinItemLogic,
      ).init(generalId, skin);
    }
  }
}
