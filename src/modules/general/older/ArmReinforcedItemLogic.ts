/*
 * Shows one kind of soldiers as a row that can be tapped. Each row holds its own mark, and a
 * tapped row sets the marks of all rows under the same parent, so just one is chosen at a time.
 * Then it tells its holder, which reads `soldierId` from it.
 */
import { UIView } from '@/core/common/UIView';
import { Label, Node, type PointerInput, ref } from '@/engine';

/** Panel that shows the soldiers of the selected row. */
interface RowHolder {
  onArmRebuildRowSelected(row: ArmReinforcedItemLogic): void;
}

const CHOSEN = 0x00ff00;
const OTHER = 0xffff99;

/** A kind of soldiers that can be reinforced. */
export class ArmReinforcedItemLogic extends UIView {
  private _name = ref(Label, 'arm_name');
  private _normal = ref(Node, 'normal');
  private _selected = ref(Node, 'selected');

  soldierId = 0;
  private _view: RowHolder | null = null;

  get isSelected(): boolean {
    return this._selected.active;
  }

  override onLoad(): void {
    super.onLoad();
    this.node.on('touch-end', this.onTap, this);
  }

  override init(name: string, soldierId: number, view: RowHolder): void {
    this._name.text = name;
    this.soldierId = soldierId;
    this._view = view;
  }

  setSelected(isSelected: boolean): void {
    this._selected.active = isSelected;
    this._normal.active = !isSelected;
    this._name.node.color = isSelected ? CHOSEN : OTHER;
  }

  /**
   * Called without an event when ArmIntensifyLogic chooses the first row itself.
   */
  onTap(event?: PointerInput): void {
    event?.stopPropagation();
    // The rows are marked before the holder is told, so it finds the new choice in place.
    for (const row of this.node.parent?.getComponentsInChildren(ArmReinforcedItemLogic) ?? []) {
      row.setSelected(row === this);
    }
    this._view?.onArmRebuildRowSelected(this);
  }
}
