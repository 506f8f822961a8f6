import { Model } from './Model';

/** The equipment and items that the player owns. */
export class Equipment extends Model {
  /** The battle flags in the bag. */
  flagsBagList: number[] = [];

  constructor() {
    super('Equipment');
  }
}
