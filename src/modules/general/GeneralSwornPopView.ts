/*
 * Lists the bonds of one general and marks them as seen. init takes the general himself or his id
 * and must come before start, which builds the list and then clears his flag for new bonds. The
 * list is found in two steps: his id gives a link group, and the group gives the bonds.
 */
import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { instantiate, Node, prefabRef, ref, ScrollView } from '@/engine';
import type { GeneralData } from '@/static_data/GeneralData';
import { StaticData } from '@/static_data/StaticData';
import { GeneralSwornItem } from './GeneralSwornItem';

/** The bonds of a general, and what each of them gives him. */
export class GeneralSwornPopView extends UIView {
  _swornItem = prefabRef();

  private _sv = ref(ScrollView, 'container/sv');
  private _desc = ref(Node, 'desc');

  private _general: GeneralData | null = null;

  /** The older overview names him by his id. */
  override init(general: GeneralData | number): void {
    this._general =
      typeof general === 'number'
        ? (Account.get().role.general.getGeneralById(general) ?? null)
        : general;
  }

  override start(): void {
    super.start();
    this._showSwornList();
    if (this._general) {
      // Cleared before the event goes out, so that a listener who reads the flag finds it already
      // false.
      this._general.hasNewBond = false;
      EventCenter.instance.emit(EventEnum.GENERAL_UPDATE_SWORN_RED_POINT);
    }
  }

  onExplain(): void {
    this._desc.active = !this._desc.active;
  }

  private _showSwornList(): void {
    const { generalLinkCfg, generalLinkData } = StaticData.instance;
    const group = generalLinkCfg.getLinkGeneralIdByGeneralId(this._general?.id ?? 0);
    // A general without a link group gets an empty list.
    for (const bond of group ? generalLinkData.getDataByLinkId(group) : []) {
      const node = instantiate(this._swornItem);
      this._sv.content?.addChild(node);
      // A bond missing from sworn_data counts as progress 0, which leaves all its effects grey.
      node
        .getComponent(GeneralSwornItem)
        ?.updateUI(bond, this._general?.sworn_data.get(bond.ident) ?? 0);
    }
  }
}
