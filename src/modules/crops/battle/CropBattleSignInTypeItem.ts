/*
 * Shows one kind of battle with its drop-down and remembers the chosen battle in currentData.
 * setData refills it silently, whereas a later choice or a tap also reports to the page through
 * onChosen.
 */
import { UIItem } from '@/core/common/UIItem';
import { Label, Node, ref } from '@/engine';
import { getText } from '@/utils/getText';
import type { CropBattleSignInEntry as Entry } from './CropBattleSignInEntry';
import { CropCheckItem } from './CropCheckItem';

const DULL = 120;

/** Choice between battles for cities and battles for resources. */
export class CropBattleSignInTypeItem extends UIItem {
  private _sel = ref(Node, 'sel');
  private _picture = ref(Node, 'picture');
  private _empty = ref(Node, 'info/empty');
  private _content = ref(Node, 'info/content');
  private _name = ref(Label, 'info/content/nameLb');
  private _time = ref(Label, 'info/content/timeLb');
  private _check = ref(CropCheckItem, 'info/content/checkNode');

  /** Called when this kind is selected. */
  onChosen: (item: CropBattleSignInTypeItem) => void = () => {};
  /**
   * Null exactly when the last list was empty, since updateInfo selects the first entry; the page
   * uses this to skip a kind without battles.
   */
  currentData: Entry | null = null;

  setData(list: readonly Entry[]): void {
    const isAvailable = list.length > 0;
    this._picture.opacity = isAvailable ? 255 : DULL;
    this._empty.active = !isAvailable;
    this._content.active = isAvailable;
    // Has to be cleared before updateInfo, which sets it again during the call if there is a first
    // entry.
    this.currentData = null;
    // The page decides on the first battle to show.
    this._check.onChoice = (entry) => this._battleSel(entry);
    this._check.updateInfo(list);
    this._check.onChoice = (entry) => {
      this._battleSel(entry);
      this.onChosen(this);
    };
  }

  private _battleSel(entry: Entry): void {
    this.currentData = entry;
    this._name.text = entry.city_obj?.name ?? '';
    this._time.text = entry.battle_info.year + getText('playerinfo.year.season2');
  }

  /**
   * Closes the drop-down for either value, so none stays open when the choice moves to the other
   * kind.
   */
  set selected(isSelected: boolean) {
    this._sel.active = isSelected;
    this._check.close();
  }

  onTap(): void {
    if (this.currentData) {
      this.onChosen(this);
    }
  }
}
