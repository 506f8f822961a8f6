import { Model } from './Model';

/** Pictures that pop up when the player arrives. */
export class PatFace extends Model {
  destroy(): void {}

  constructor() {
    super('PatFace');
  }
}
