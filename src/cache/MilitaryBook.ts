import { CommonConfig } from '@/core/config/CommonConfig';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { Account } from './Account';
import { Model } from './Model';

/** The player's military books. */
export class MilitaryBook extends Model {
  info: Answers['S_2_C_MILITARY_BOOK_INFO'] | null = null;
  /** What the books add to the power of every general, once one has grown: an amount and a rate. */
  forceValue = 0;
  forceRate = 0;

  constructor() {
    super('MilitaryBook');
    this.hear(Protocol.S_2_C_MILITARY_BOOK_INFO, (info) => {
      this.info = info;
      Account.get().role.setFightEffectItem(CommonConfig.COMPUTE_FIGHT_EFFECT_BOOK);
    });
  }
}
