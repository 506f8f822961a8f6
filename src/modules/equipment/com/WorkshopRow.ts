/*
 * Draws one piece of a `WorkshopView`'s list and passes taps on to the entry inside it. The row
 * never marks itself as chosen: it compares its piece with `view.chosen` whenever it is drawn, so
 * a new choice shows only after the list is redrawn.
 */
import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import { TableViewCell } from '@/core/common/TableViewCell';
import { Label, Node, ref } from '@/engine';
import { GeneralEquipItem } from '@/modules/general/equipment/GeneralEquipItem';
import { showName } from './names';
import type { WorkshopView } from './WorkshopView';

/** A piece in the list of a workshop, and what can be made of it. */
export class WorkshopRow extends TableViewCell {
  private _entry = ref(GeneralEquipItem, 'entry/GeneralEquipItem');
  private _name = ref(Label, 'name');
  private _note = ref(Label, 'note');
  private _selected = ref(Node, 'selected');

  /**
   * `WorkshopView.select` finds the row of a piece by this very object, not by its id.
   */
  get itemData(): EquipmentData | null {
    return this._entry.itemData;
  }

  override init(index: number, view: WorkshopView): void {
    this.reload(index, view);
  }

  override reload(index: number, view: WorkshopView): void {
    const item = view.pieces[index];
    const isChosen = item === view.chosen;
    // The same type under which the view listens for the end of a selection.
    this._entry.setModuleType(view.moduleType);
    this._entry.setData({ equip: item, generalId: 0, select: false });
    this._entry.selectStatus(isChosen);
    this._selected.active = isChosen;
    showName(this._name, item);
    const { text, color } = view.noteOf(item);
    this._note.text = text;
    this._note.node.color = color;
  }

  /** Selects the row; called by its list. */
  choose(): void {
    this._entry.endClickEvent(null, true);
  }

  onTap(): void {
    this._entry.endClickEvent(null);
  }
}
