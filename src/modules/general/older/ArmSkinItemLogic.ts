import { EventCenter } from '@/cache/EventCenter';
import { VexaPath } from '@/config/VexaPath';
import { UIItem } from '@/core/common/UIItem';
import { EventEnum } from '@/core/enum/EventEnum';
import { Label, Node, ref, Sprite } from '@/engine';
import type { SoldierRow } from '@/static_data/SoldierJson';
import { showAsyncImage } from '@/utils/asyncPictures';

/** A skin, whether a general's soldiers own it, and whether they wear it. */
export interface ArmSkin extends SoldierRow {
  is_own: boolean;
  is_active: boolean;
}

/** A skin of soldiers in the older overview. One that they lack can be looked at, not picked. */
export class ArmSkinItemLogic extends UIItem {
  private _icon = ref(Sprite, 'icon');
  private _name = ref(Label, 'name');
  private _active = ref(Node, 'active');
  private _selected = ref(Node, 'selected');

  private _skin: ArmSkin | null = null;

  get isActive(): boolean {
    return this._skin?.is_active ?? false;
  }

  get skinId(): number {
    return this._skin?.ident ?? 0;
  }

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.ON_ARM_SKIN_SELECTED, (item) => {
      this._selected.active = item === this;
    });
  }

  override init(_generalId: number, skin: ArmSkin): void {
    this._skin = skin;
    this._name.text = skin.name;
    this._active.active = skin.is_active;
    const path = VexaPath.IMAGES_SOLDIER_ICON + skin.file.toLowerCase();
    showAsyncImage(this._icon, path);
  }

  onTap(): void {
    if (this._skin?.is_own) {
      EventCenter.instance.emit(EventEnum.ON_ARM_SKIN_SELECTED, this);
    }
  }
}
