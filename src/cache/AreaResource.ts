import { Model } from './Model';

/** Resource points that the player holds. */
export class AreaResource extends Model {
  constructor() {
    super('AreaResource');
  }
}
