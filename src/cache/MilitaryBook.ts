import { CommonConfig } from '@/core/config/CommonConfig';
import { Protocol } from '@/network/protocol/Protocol';
import type { Protocol_S2C_Military_Info } from '@/network/protocol/ProtocolMilitaryBook';
import { Account } from './Account';
import { Model } from './Model';

/** The player's military books. */
export class MilitaryBook extends Model {
  info: Protocol_S2C_Military_Info | null = null;
  /** What the books add to the power of every general, once one has grown: an amount and a rate. */
  forceValue = 0;
  forceRate = 0;

  constructor() {
    super('MilitaryBook');
    this.hear(Protocol.S_2_C_MILITARY_BOOK_INFO, this._onInfo);
  }

  private _onInfo(info: Protocol_S2C_Military_Info): void {
    this.info = info;
    Account.get().role.setFightEffectItem(CommonConfig.COMPUTE_FIGHT_EFFECT_BOOK);
  }
}
