import { COUNTRY_TYPE } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import type { Protocol_S2C_NewWorldStatus } from '@/network/protocol/ProtocolNewWorld';
import { Model } from './Model';

/** The seasonal war of the three countries. */
export class NewWorld extends Model {
  status: Protocol_S2C_NewWorldStatus | null = null;
  /** The world that the player is in, a `NEW_WORLD_PALYER_STATUS`. */
  playerStatus = 0;

  constructor() {
    super('NewWorld');
    this.hear(Protocol.S_2_C_NEWWORLD_STATUS, this._onStatus);
  }

  /** The numbers of the countries stand for players without a legion. */
  get hasLegion(): boolean {
    return (this.status?.legion_id ?? 0) > COUNTRY_TYPE.WEI;
  }

  private _onStatus(status: Protocol_S2C_NewWorldStatus): void {
    this.status = status;
  }
}
