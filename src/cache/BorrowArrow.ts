import { Account } from '@/cache/account/Account';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { Model } from './Model';

/** Sails that need not be bought. */
const FREE_SAILS = 3;

/** The boat that is sent out to come back with the enemy's arrows. */
export class BorrowArrow extends Model {
  /** That of the present player. */
  static get instance(): BorrowArrow {
    return Account.get().role.borrowArrow;
  }

  private _info?: Answers['S_2_C_BORROW_ARROWS_INFOS'];

  constructor() {
    super('BorrowArrow');
    this.hear(Protocol.S_2_C_BORROW_ARROWS_INFOS, (info) => {
      this._info = info;
    });
  }

  leftSailNum(): number {
    return this._info ? FREE_SAILS + this._info.buySailNum - this._info.sailNum : 0;
  }
}
