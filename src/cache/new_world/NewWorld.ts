import { Model } from '@/cache/Model';
import { COUNTRY_TYPE } from '@/core/enum/TypeEnum';
import { type Answers, Protocol } from '@/network/protocol/Protocol';

/** The seasonal war of the three countries. */
export class NewWorld extends Model {
  status: Answers['S_2_C_NEWWORLD_STATUS'] | null = null;
  /** The world that the player is in, a `NEW_WORLD_PALYER_STATUS`. */
  playerStatus = 0;
  /** The player leaves his corps, since he is on his way there. */
  isJionNewWorld = false;

  constructor() {
    super('NewWorld');
    this.hear(Protocol.S_2_C_NEWWORLD_STATUS, (status) => {
      this.status = status;
    });
  }

  /** The numbers of the countries stand for players without a legion. */
  get hasLegion(): boolean {
    return (this.status?.legion_id ?? 0) > COUNTRY_TYPE.WEI;
  }
}
