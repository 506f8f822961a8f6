import { Protocol } from '@/network/protocol/Protocol';
import type { Protocol_S2C_SeaTradeLoadSelfInfo } from '@/network/protocol/ProtocolSeaTrade';
import { Model } from './Model';

/** The player's voyages. */
export class SeaTrade extends Model {
  selfInfo: Protocol_S2C_SeaTradeLoadSelfInfo | null = null;

  constructor() {
    super('SeaTrade');
    this.hear(Protocol.S_2_C_SEA_TRADE_LOAD_SELF_INFO, this._onSelfInfo);
  }

  private _onSelfInfo(info: Protocol_S2C_SeaTradeLoadSelfInfo): void {
    this.selfInfo = info;
  }
}
