import { EventCenter } from '@/cache/EventCenter';
import { UIItem } from '@/core/common/UIItem';
import { EventEnum } from '@/core/enum/EventEnum';
import type { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { type Label, Node, ref } from '@/engine';
import { INK, KitSprite } from '@/theme';
import { type CropsEntry, idOf } from './CropsEntry';

/** Receives the entry of a tapped row. Typed as a method, so that a page may name the kind of entry it knows. */
type OnSelect = { select(entry: CropsEntry): void }['select'];

/** Colours of the first three ranks. */
const MEDALS = [0xffd24a, 0xdfeaf0, 0xf0a868];
const RANK_SIZE = 20;
const MEDAL_SIZE = 24;

/** Base of the rows in the corps lists. A row is reused for other entries as its list scrolls. */
export abstract class CropsRow<Entry extends CropsEntry> extends UIItem {
  private _ground = ref(KitSprite, '');
  private _selected = ref(Node, 'selected');

  /** Page that is asked for missing details. */
  protected abstract readonly _menuId: MOUDLE_TYPE;
  /** Label that is dimmed while the row is not selected. */
  protected abstract readonly _aside: Label;

  private _entry: Entry | null = null;
  private _onSelect: OnSelect | null = null;

  /** Shows an entry as far as it is known, and requests the rest. */
  initData(entry: Entry, onSelect: OnSelect | null = null, menuId = this._menuId): void {
    this._entry = entry;
    this._onSelect = onSelect ?? this._onSelect;
    this._show(entry);
    if (!entry.isLoaded && !entry.isStartLoad) {
      EventCenter.instance.emit(EventEnum.LEGION_SCROLL_ITEM_ACTIVE, idOf(entry), menuId);
    }
  }

  /** Marks the row above the list that shows the player or his corps. */
  markOwn(): void {
    this._ground.part = 'ui/kit/listRowOwn';
  }

  selById(id: number): void {
    this.showSel(this._entry !== null && idOf(this._entry) === id);
  }

  showSel(isSelected: boolean): void {
    this._selected.active = isSelected;
    this._aside.node.color = isSelected ? INK.cream : INK.sand;
  }

  onTap(): void {
    if (this._entry) {
      this._onSelect?.(this._entry);
    }
  }

  protected abstract _show(entry: Entry): void;

  /** Shows a rank; 0 means none. */
  protected _showRank(label: Label, rank: number): void {
    const medal = MEDALS[rank - 1];
    label.text = rank || '';
    label.fontSize = medal ? MEDAL_SIZE : RANK_SIZE;
    label.node.color = medal ?? INK.cream;
  }
}
