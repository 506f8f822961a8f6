import { Model } from './Model';

/** The knight tower. */
export class KnightTower extends Model {
  constructor() {
    super('KnightTower');
  }
}
