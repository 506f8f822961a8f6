import { Model } from './Model';

/** Protection from attacks. */
export class Protect extends Model {
  constructor() {
    super('Protect');
  }
}
