import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { Model } from './Model';

/** Sails that need not be bought. */
const FREE_SAILS = 3;

/** The boat that is sent out to come back with the enemy's arrows. */
export class BorrowArrow extends Model {
  private static _instance?: BorrowArrow;

  /** One for the whole process. */
  static get instance(): BorrowArrow {
    BorrowArrow._instance ??= new BorrowArrow();
    return BorrowArrow._instance;
  }

  private _info?: Answers['S_2_C_BORROW_ARROWS_INFOS'];

  private constructor() {
    super('BorrowArrow');
    this.hear(Protocol.S_2_C_BORROW_ARROWS_INFOS, (info) => {
      this._info = info;
    });
  }

  leftSailNum(): number {
    return this._info ? FREE_SAILS + this._info.buySailNum - this._info.sailNum : 0;
  }
}
