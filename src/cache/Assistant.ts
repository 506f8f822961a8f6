import { Model } from './Model';

/** Repeats daily chores by the player's settings. */
export class Assistant extends Model {
  clear(): void {}

  constructor() {
    super('Assistant');
  }
}
