/*
 * Fills one cell of the smithy's list from `list.pieces` and hands a tap back to the list as its
 * choice. The cell does not remember being selected: it compares its item with `list.chosen` at
 * each reload, so a choice becomes visible only once the list redraws, which `choose` takes care
 * of. `levelOf` is shared with the detail panel.
 */
import { Account } from '@/cache/account/Account';
import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import { TableViewCell } from '@/core/common/TableViewCell';
import { ITEM_TYPE } from '@/core/enum/ItemEnum';
import { Label, Node, ref, Sprite } from '@/engine';
import { KitSprite } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import type { IntensifyItemList } from './IntensifyItemList';
import { showName } from './names';

/** A piece of equipment in the smithy's list, with its wearer. */
export class EquipmentItem extends TableViewCell {
  private _quality = ref(KitSprite, 'cell/quality');
  private _icon = ref(Sprite, 'cell/icon');
  private _name = ref(Label, 'name');
  private _level = ref(Label, 'level');
  private _wearer = ref(Label, 'wearer');
  private _selected = ref(Node, 'selected');

  private _itemData: EquipmentData | null = null;
  private _list: IntensifyItemList | null = null;

  get itemData(): EquipmentData | null {
    return this._itemData;
  }

  override init(index: number, list: IntensifyItemList): void {
    this._list = list;
    this.reload(index, list);
  }

  override reload(index: number, list: IntensifyItemList): void {
    // The index has to lie within `pieces`, as the item is used unchecked.
    const item = list.pieces[index];
    this._itemData = item;
    this._quality.part = `ui/kit/cells/${item.qualityType}`;
    showAsyncImage(this._icon, item.icon);
    showName(this._name, item);
    this._level.text = levelOf(item);
    const { general } = Account.get().role;
    // An item that nobody wears gets an empty text, which also clears the name left by the cell's
    // former item.
    this._wearer.text = general.getGeneralById(item.generalId)?.name ?? '';
    this._selected.active = item === list.chosen;
  }

  onTap(): void {
    if (this._itemData) {
      this._list?.choose(this._itemData);
    }
  }
}

/** "Lv12", or for a battle flag "+3". */
export function levelOf({ type, level }: EquipmentData): string {
  return (type === ITEM_TYPE.ITEM_FLAG ? '+' : 'Lv') + level;
}
