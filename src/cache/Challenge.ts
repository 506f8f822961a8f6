import { Model } from './Model';

/** The challenge cups. */
export class Challenge extends Model {
  constructor() {
    super('Challenge');
  }
}
