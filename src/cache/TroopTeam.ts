import { Model } from './Model';

/** The player's team for raids. */
export class TroopTeam extends Model {
  constructor() {
    super('TroopTeam');
  }
}
