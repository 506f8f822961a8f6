import { Account } from '@/cache/Account';
import { CommonConfig } from '@/core/config/CommonConfig';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { Model } from './Model';

/** The player's generals, and what the server reckons of their fight power. */
export class General extends Model {
  /** Each general's power. */
  readonly generalForceMap = new Map<number, number>();
  /** The shares behind these figures as they were reported ... */
  reportedForceAttrs: Readonly<Answers['S_2_C_RANK_POWER_ATTRI_INFO']> | null = null;
  /** ... and with what has changed on this side since. */
  fightForceAttrs: Answers['S_2_C_RANK_POWER_ATTRI_INFO'] | null = null;
  soulInfo: Answers['S_2_C_GENERAL_SOUL_INFO'] | null = null;

  constructor() {
    super('General');
    this.hear(Protocol.S_2_C_RANK_POWER_ATTRI_INFO, this._onRankPower);
    this.hear(Protocol.S_2_C_GENERAL_SOUL_INFO, (info) => {
      this.soulInfo = info;
      Account.get().role.setFightEffectItem(CommonConfig.COMPUTE_FIGHT_EFFECT_SOUL);
    });
  }

  /** What the souls add to the power of every general. */
  get soulForceValue(): number {
    return this.reportedForceAttrs?.generalSoulVal ?? 0;
  }

  private _onRankPower(info: Answers['S_2_C_RANK_POWER_ATTRI_INFO']): void {
    this.reportedForceAttrs = { ...info };
    this.fightForceAttrs = info;
    this.generalForceMap.clear();
    for (const { generalId, value } of info.generalPowerInfos) {
      this.generalForceMap.set(generalId, value);
    }
    Account.get().role.fightForce = info.allPowerVal;
  }
}
