import { Model } from './Model';

/** Plays the reports of battles. */
export class Battle extends Model {
  constructor() {
    super('Battle');
  }
}
