import { EventEnum } from '@/core/enum/EventEnum';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { EventCenter } from './EventCenter';
import { Model } from './Model';

/** The nobility that a lord earns by protecting his country. */
export class Protect extends Model {
  /** The level at which the player has last seen himself, so that he sees how he rises. */
  seenLevel: number | null = null;

  private _protectInfo: Answers['S_2_C_BATTLE_PROTECT_INFO'] | null = null;

  constructor() {
    super('Protect');
    this.hear(Protocol.S_2_C_BATTLE_PROTECT_INFO, this._onProtectInfo);
  }

  /** Latest state from the server. */
  get protectInfo(): Answers['S_2_C_BATTLE_PROTECT_INFO'] | null {
    return this._protectInfo;
  }

  /** Gifts of his titles wait for him, or that of the week. */
  get hasReward(): boolean {
    const { _protectInfo: info } = this;
    return info !== null && (info.level !== info.level_reward || info.week_reward !== 1);
  }

  private _onProtectInfo(info: Answers['S_2_C_BATTLE_PROTECT_INFO']): void {
    this._protectInfo = info;
    EventCenter.instance.emit(EventEnum.PROTECT_REWARD_UPDATE);
  }
}
