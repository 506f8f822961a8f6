import { Model } from './Model';

/** The exclusive weapons. */
export class ExclusiveWeapon extends Model {
  constructor() {
    super('ExclusiveWeapon');
  }
}
