/*
 * Shows the name of one area on a tab and reports the area to its host when the tab is checked.
 * `init` has to run first, as it stores the id and the host that `onCheck` uses.
 */
import { UIItem } from '@/core/common/UIItem';
import { Label, ref } from '@/engine';
import { StaticData } from '@/static_data/StaticData';
import { KitTab } from '@/theme/KitTab';

interface Host {
  onCitySelected(worldAreaId: number): void;
}

/** Tab of the sign-up board for a place that the corps fights for. */
export class CorpBattleCityNameView extends UIItem {
  private _name = ref(Label, 'label');
  private _tab = ref(KitTab, '');

  private _worldAreaId = 0;
  private _parent: Host | null = null;

  override init(worldAreaId: number, parent: Host): void {
    this._worldAreaId = worldAreaId;
    this._parent = parent;
    this._name.text = StaticData.instance.worldMap.getWorldName(worldAreaId);
  }

  choose(): void {
    this._tab.isChecked = true;
  }

  onCheck(): void {
    // A call for a tab that is not checked is ignored, so the host hears of chosen areas only.
    if (this._tab.isChecked) {
      this._parent?.onCitySelected(this._worldAreaId);
    }
  }
}
