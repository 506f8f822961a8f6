import { CommonConfig } from '@/core/config/CommonConfig';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { Account } from './Account';
import { Model } from './Model';

/** The player's confidants, and the search for new ones. */
export class Confidant extends Model {
  info: Answers['S_2_C_CONFIDANT_INFO'] | null = null;

  constructor() {
    super('Confidant');
    this.hear(Protocol.S_2_C_CONFIDANT_INFO, (info) => {
      this.info = info;
      Account.get().role.setFightEffectItem(CommonConfig.COMPUTE_FIGHT_EFFECT_FRIEND);
    });
  }

  /** Talks held today. */
  get talkNum(): number {
    return this.info?.talkNum ?? 0;
  }
}
