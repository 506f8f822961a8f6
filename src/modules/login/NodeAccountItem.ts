/*
 * Shows one stored account with its name and the icon of its login type, and reports what the
 * player does with it. The row changes nothing itself: choosing and deleting are sent through
 * `EventCenter` with the account as data, for listeners to act on.
 */
import type { AccountData } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { TableViewCell } from '@/core/common/TableViewCell';
import { EventEnum } from '@/core/enum/EventEnum';
import { LOGIN_TYPE } from '@/core/enum/TypeEnum';
import { Button, Label, Node, ref } from '@/engine';

/** An account that has logged in on this device before. */
export class NodeAccountItem extends TableViewCell {
  private _lblAccount = ref(Label);
  private _spPhone = ref(Node);
  private _spQQ = ref(Node);
  private _spWX = ref(Node);
  private _spGuest = ref(Node);
  private _btnDel = ref(Node);
  private _button = ref(Button, '.');

  private _curData: AccountData | null = null;

  get curData(): AccountData | null {
    return this._curData;
  }
  /**
   * Replaces the data alone; the row is redrawn only by `refreshUI`.
   */
  set curData(data: AccountData | null) {
    this._curData = data;
  }

  override init(index: number, accounts: readonly AccountData[]): void {
    // Rows of the list can be deleted and touched. An index past the end gives undefined, which
    // the default turns into null.
    this.refreshUI(accounts[index], true, true);
  }

  refreshUI(data: AccountData | null = null, needDel = false, itemCanTouch = false): void {
    this._curData = data;
    this._btnDel.active = needDel;
    this._button.enabled = itemCanTouch;
    // Without data the label and icons keep their last state, but `_curData` is already null, so
    // neither event is sent.
    if (!data) {
      return;
    }
    this._lblAccount.text = data.loginName;
    // Phone and password accounts share one icon.
    this._spPhone.active = data.type === LOGIN_TYPE.PHONE || data.type === LOGIN_TYPE.ACCOUNT;
    this._spQQ.active = data.type === LOGIN_TYPE.QQ;
    this._spWX.active = data.type === LOGIN_TYPE.WX;
    this._spGuest.active = data.type === LOGIN_TYPE.GUEST;
  }

  onChoose(): void {
    if (this._curData) {
      EventCenter.instance.emit(EventEnum.LOGIN_CHOOSE_ACCOUNT_ITEM, this._curData);
    }
  }

  onDelete(): void {
    if (this._curData) {
      EventCenter.instance.emit(EventEnum.LOGIN_DEL_ACCOUNT_ITEM, this._curData);
    }
  }
}
