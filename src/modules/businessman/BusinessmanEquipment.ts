/*
 * Fills one shelf item from its table row and handles its selection. A touch shows the border and
 * then sends an event with the node; the item does not deselect its neighbours, so that is left to
 * whoever listens.
 */
import { EventCenter } from '@/cache/EventCenter';
import { UIItem } from '@/core/common/UIItem';
import { EventEnum } from '@/core/enum/EventEnum';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { Label, Node, Picture, ref, Sprite } from '@/engine';
import type { EquipmentRow } from '@/static_data/EquipmentJson';
import { picturePath } from '@/static_data/picturePath';
import { showAsyncImage } from '@/utils/asyncPictures';

const { ORANGE_JADE } = REWARD_GOODS_TYPE;

/** A piece of equipment on the businessman's shelf. */
export class BusinessmanEquipment extends UIItem {
  private _icon = ref(Sprite, 'icon');
  private _border = ref(Node, 'border');
  private _lining = ref(Picture, 'lining');
  private _tag = ref(Picture, 'tag');
  private _jade = ref(Picture, 'jade');
  private _price = ref(Label, 'price');

  itemData!: EquipmentRow;

  override init(row: EquipmentRow): void {
    this.itemData = row;
    this.node.name = String(row.ident);
    // One word picks both lining and price tag; every currency but orange jade gets silver.
    const ground = row.costType === ORANGE_JADE ? 'gold' : 'silver';
    this._lining.path = `ui/scenes/shop/lining/${ground}`;
    this._tag.path = `ui/scenes/shop/price/${ground}`;
    this._jade.path = `images/common/icon/res_${row.costType}`;
    // A row without a cost shows 0.
    this._price.text = row.cost ?? 0;
    showAsyncImage(this._icon, picturePath(row.icon));
    this.node.on('touch-end', this._onTouch, this);
  }

  select(): void {
    this._border.active = true;
    EventCenter.instance.emit(EventEnum.BUSINESSMAN_EQUIPMENT_SELECT, { node: this.node });
  }

  deselect(): void {
    this._border.active = false;
  }

  private _onTouch(): void {
    // The border doubles as the selected state, so touching a selected item sends no second event.
    if (!this._border.active) {
      this.select();
    }
  }
}
