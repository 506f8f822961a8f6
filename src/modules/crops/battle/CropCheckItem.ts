/*
 * Keeps a drop-down of battles with one time item per entry. Every selection, by tap or by
 * updateInfo, runs through _choose, which closes the list, shows the label and then reports to
 * onChoice.
 */
import { UIItem } from '@/core/common/UIItem';
import { addCopy, Label, Node, prefabRef, ref } from '@/engine';
import { CorpBattleTimeItem } from './CorpBattleTimeItem';
import type { CropBattleSignInEntry as Entry } from './CropBattleSignInEntry';

/** Drop-down field with a list of battles. */
export class CropCheckItem extends UIItem {
  _entryPrefab = prefabRef();

  private _lbSel = ref(Label, 'lbSel');
  private _dropDown = ref(Node, 'dropDown');

  /** Called for every choice. */
  onChoice: (entry: Entry) => void = () => {};

  /** Sets the list and selects its first entry. */
  updateInfo(list: readonly Entry[]): void {
    // An empty list hides the whole field, and then no choice is reported.
    this.node.active = list.length > 0;
    this._dropDown.destroyChildren();
    for (const entry of list) {
      addCopy(this._dropDown, this._entryPrefab, CorpBattleTimeItem).init(entry.show_label, () =>
        this._choose(entry),
      );
    }
    // Reports through onChoice before updateInfo returns, so the owner has to set that callback
    // first.
    if (list[0]) {
      this._choose(list[0]);
    }
  }

  onOpen(): void {
    this._dropDown.active = !this._dropDown.active;
  }

  close(): void {
    this._dropDown.active = false;
  }

  private _choose(entry: Entry): void {
    this.close();
    this._lbSel.text = entry.show_label;
    this.onChoice(entry);
  }
}
