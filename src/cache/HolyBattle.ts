import { Model } from './Model';

/** The holy battle. */
export class HolyBattle extends Model {
  constructor() {
    super('HolyBattle');
  }
}
