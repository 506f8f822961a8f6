import { Model } from './Model';

/** The arena ladder. */
export class Arena extends Model {
  constructor() {
    super('Arena');
  }
}
