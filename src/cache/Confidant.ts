import { CommonConfig } from '@/core/config/CommonConfig';
import { Protocol } from '@/network/protocol/Protocol';
import type { Protocol_S2C_ConfidantInfo } from '@/network/protocol/ProtocolConfidant';
import { Account } from './Account';
import { Model } from './Model';

/** The player's confidants, and the search for new ones. */
export class Confidant extends Model {
  info: Protocol_S2C_ConfidantInfo | null = null;

  constructor() {
    super('Confidant');
    this.hear(Protocol.S_2_C_CONFIDANT_INFO, this._onConfidantInfo);
  }

  /** Talks held today. */
  get talkNum(): number {
    return this.info?.talkNum ?? 0;
  }

  private _onConfidantInfo(info: Protocol_S2C_ConfidantInfo): void {
    this.info = info;
    Account.get().role.setFightEffectItem(CommonConfig.COMPUTE_FIGHT_EFFECT_FRIEND);
  }
}
