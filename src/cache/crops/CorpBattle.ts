import { Model } from '@/cache/Model';

/** The battles of the corps. */
export class CorpBattle extends Model {
  constructor() {
    super('CorpBattle');
  }
}
