import { CommonConfig } from '@/core/config/CommonConfig';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { Account } from './Account';
import { Model } from './Model';

/** The seals that the player's generals wear. */
export class Medal extends Model {
  info: Answers['S_2_C_MEDAL_INFO'] | null = null;

  constructor() {
    super('Medal');
    this.hear(Protocol.S_2_C_MEDAL_INFO, (info) => {
      this.info = info;
      Account.get().role.setFightEffectItem(CommonConfig.COMPUTE_FIGHT_EFFECT_MEDAL);
    });
  }

  /** What the seals add to the power of every general: an amount and a rate. */
  get forceValue(): number {
    return Account.get().role.general.reportedForceAttrs?.medalVal ?? 0;
  }

  get forceRate(): number {
    return Account.get().role.general.reportedForceAttrs?.medalRate ?? 0;
  }
}
