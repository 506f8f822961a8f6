import { Model } from './Model';

/** The corps that the player belongs to. */
export class Crops extends Model {
  /** 0 without a corps. */
  cropsId = 0;
  /** The player's membership, a `CropsStateEnum`. */
  cropsState = 0;
  cropsContribute = 0;

  constructor() {
    super('Crops');
  }

  get hasCrop(): boolean {
    return this.cropsId > 0;
  }
}
