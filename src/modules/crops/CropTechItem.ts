/*
 * Shows one technology by the name and icon that the static data hold for its tech_id. Assigning
 * technologyInfo draws the item, while the owner switches the border separately.
 */
import { UIItem } from '@/core/common/UIItem';
import { Label, Node, ref, Sprite } from '@/engine';
import type { CropsTechnology } from '@/network/protocol/ProtocolCrops';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import type { TechRow } from '@/static_data/TechJson';
import { showAsyncImage } from '@/utils/asyncPictures';

/** A technology of the corps, used in the list and above its details. */
export class CropTechItem extends UIItem {
  private _selNode = ref(Node, 'selNode');
  private _icon = ref(Sprite, 'icon');
  private _name = ref(Label, 'nameLb');

  private _technology: CropsTechnology | null = null;

  get technologyInfo(): CropsTechnology | null {
    return this._technology;
  }
  /**
   * With null, or an id that has no row, the value is stored but the former name and icon stay.
   * CropTechView therefore tests technologyCfgInfo after the assignment and drops an item without
   * a row.
   */
  set technologyInfo(technology: CropsTechnology | null) {
    this._technology = technology;
    const row = this.technologyCfgInfo;
    if (row) {
      this._name.text = row.name;
      showAsyncImage(this._icon, picturePath(row.icon));
    }
  }

  get technologyCfgInfo(): TechRow | null {
    return this._technology ? StaticData.instance.tech.getItemById(this._technology.tech_id) : null;
  }

  showBorder(): void {
    this._selNode.active = true;
  }

  hideBorder(): void {
    this._selNode.active = false;
  }
}
