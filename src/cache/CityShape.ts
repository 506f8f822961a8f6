import { CommonConfig } from '@/core/config/CommonConfig';
import { Protocol } from '@/network/protocol/Protocol';
import { Account } from './Account';
import { Model } from './Model';

/** The looks and flags of the player's city. */
export class CityShape extends Model {
  /** What the looks add to the power of every general, as a rate. */
  forceValue = 0;

  constructor() {
    super('CityShape');
    this.hear(Protocol.S_2_C_CITY_SKIN_INFO, this._onSkinInfo);
  }

  private _onSkinInfo(): void {
    Account.get().role.setFightEffectItem(CommonConfig.COMPUTE_FIGHT_EFFECT_CITY_SKIN);
  }
}
