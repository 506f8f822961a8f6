import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { Model } from './Model';

/** The player's voyages. */
export class SeaTrade extends Model {
  selfInfo: Answers['S_2_C_SEA_TRADE_LOAD_SELF_INFO'] | null = null;

  constructor() {
    super('SeaTrade');
    this.hear(Protocol.S_2_C_SEA_TRADE_LOAD_SELF_INFO, (info) => {
      this.selfInfo = info;
    });
  }
}
