import { Model } from '@/cache/Model';
import { CropsPositionEnum } from '@/core/enum/CropsEnum';
import { type Answers, Protocol } from '@/network/protocol/Protocol';

/** The corps that the player belongs to. */
export class Crops extends Model {
  /** 0 without a corps. */
  cropsId = 0;
  /** The player's membership, a `CropsStateEnum`. */
  cropsState = 0;
  /** The player's post, a `CropsPositionEnum`; whoever leaves a corps keeps it. */
  positionId = CropsPositionEnum.PU_TONG;
  cropsContribute = 0;

  constructor() {
    super('Crops');
    this.hear(Protocol.S_2_C_LOAD_CROPS_PERSON_INFO, this._onPersonInfo);
  }

  get hasCrop(): boolean {
    return this.cropsId > 0;
  }

  private _onPersonInfo(info: Answers['S_2_C_LOAD_CROPS_PERSON_INFO']): void {
    this.cropsState = info.crops_state;
    this.positionId = info.position_id;
  }
}
