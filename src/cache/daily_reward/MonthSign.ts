import { Account } from '@/cache/account/Account';
import { Model } from '@/cache/Model';
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';

/** Knows whether the player still has to sign in today; the rest is the business of the window. */
export class MonthSign extends Model {
  private _isDue = false;

  constructor() {
    super('MonthSign');
    this.hear(Protocol.S_2_C_LOAD_ACTIVITY_SIGN_INFO, ({ day, last_sign_day }) =>
      this._tell(day !== last_sign_day),
    );
    this.hear(Protocol.S_2_C_ACTIVITY_SIGN_IN, ({ is_resign }) =>
      this._tell(this._isDue && is_resign === 1),
    );
  }

  get isDue(): boolean {
    return this._isDue;
  }

  private _tell(isDue: boolean): void {
    this._isDue = isDue;
    Account.get().role.activity.emitCheckPoint(ACTIVITY_TYPE.NEW_SIGN);
  }
}
