import { Model } from './Model';

/** The hunt. */
export class Hunting extends Model {
  constructor() {
    super('Hunting');
  }
}
