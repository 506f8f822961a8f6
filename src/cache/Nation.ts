import { Model } from './Model';

/** The player's nation and its offices. */
export class Nation extends Model {
  constructor() {
    super('Nation');
  }
}
