import { Model } from './Model';

/** The sacrifice to heaven. */
export class Sacrifice extends Model {
  constructor() {
    super('Sacrifice');
  }
}
