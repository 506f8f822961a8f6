import { Model } from './Model';

/** The battles of the corps. */
export class CorpBattle extends Model {
  constructor() {
    super('CorpBattle');
  }
}
