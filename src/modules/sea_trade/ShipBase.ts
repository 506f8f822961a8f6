/*
 * Fills the labels of one ship from the server's record and counts its protection down. _showShip
 * is the entry: it stores the owner, draws everything and starts the timer afresh; ShipItem calls
 * it and points some labels at other paths. The seconds left are kept here alone, and both the
 * label and _isProtected follow from them.
 */
import { UIItem } from '@/core/common/UIItem';
import { Label, ref } from '@/engine';
import type { Answers } from '@/network/protocol/Protocol';
import type { SeaShip } from '@/network/protocol/ProtocolSeaTrade';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { getText } from '@/utils/getText';
import { CountryFlag } from './CountryFlag';

export type SelfInfo = Answers['S_2_C_SEA_TRADE_LOAD_SELF_INFO'];

/** A ship under way: whose it is, and how long nobody may rob it. Its node is named by the owner's account. */
export abstract class ShipBase extends UIItem {
  protected _role = ref(Label, 'role_info/role');
  protected _lvl = ref(Label, 'role_info/lvl');
  protected _time = ref(Label, 'time');
  protected _flag = ref(CountryFlag, 'flag');

  accId = 0;
  /** The owner's name. */
  accName = '';
  private _seaProtectedTime = 0;

  protected _showShip({ accId, name, level, countryId, cdtime }: SeaShip): void {
    this.accId = accId;
    this.accName = name;
    this.node.name = String(accId);
    this._role.text = name;
    this._lvl.text = `Lv${level}`;
    this._flag.show(countryId);
    this._seaProtectedTime = cdtime;
    this._showTime();
    // A node may be given another ship, so the old timer has to go first. With 0 seconds none is
    // started.
    this.unschedule(this._countDown);
    if (cdtime > 0) {
      this.schedule(this._countDown, 1);
    }
  }

  private readonly _countDown = (): void => {
    this._seaProtectedTime--;
    this._showTime();
    // The timer ends itself after the label has changed to the text for unprotected ships.
    if (this._seaProtectedTime <= 0) {
      this.unschedule(this._countDown);
    }
  };

  /** Whether nobody may rob it now. */
  protected get _isProtected(): boolean {
    return this._seaProtectedTime > 0;
  }

  protected _showTime(): void {
    const seconds = this._seaProtectedTime;
    this._time.text =
      seconds > 0
        ? DateTimeUtil.downTime(seconds, undefined, false)
        : getText('seatrade.noprotected');
  }
}
