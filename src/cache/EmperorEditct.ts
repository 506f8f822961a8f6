import { Model } from './Model';

/** The emperor's edict and its rewards. */
export class EmperorEditct extends Model {
  constructor() {
    super('EmperorEditct');
  }
}
