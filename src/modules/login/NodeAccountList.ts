/*
 * Shows the chosen account in a row of its own and fills a table with all accounts, which a button
 * folds out and in.
 */
import type { AccountData } from '@/cache/account/Account';
import { TableView } from '@/core/common/TableView';
import { UIItem } from '@/core/common/UIItem';
import { Node, ref } from '@/engine';
import { NodeAccountItem } from './NodeAccountItem';

/** The chosen account, and below it a list of all that opens on demand. */
export class NodeAccountList extends UIItem {
  private _chosen = ref(NodeAccountItem, 'NodeAccountItem');
  private _btnOpenList = ref(Node);
  private _list = ref(Node, 'list');
  private _svAccount = ref(TableView);

  show(accounts: readonly AccountData[], chosen: AccountData): void {
    // The defaults of `refreshUI` apply here, so this row has no delete button and its own button
    // is disabled.
    this._chosen.refreshUI(chosen);
    this._svAccount.init(accounts.length, accounts);
    this._setOpen(false);
  }

  onOpenList(): void {
    // The node's visibility is the only record of whether the list is open.
    this._setOpen(!this._list.active);
  }

  private _setOpen(isOpen: boolean): void {
    this._list.active = isOpen;
    // The negative scale turns the button upside down while the list is open.
    this._btnOpenList.scaleY = isOpen ? -1 : 1;
  }
}
