import { Model } from './Model';

/** The player as a lord: his level, skills and portrait. */
export class Master extends Model {
  level = 0;
  exp = 0;
  imgType = 0;
  imgId = 0;

  constructor() {
    super('Master');
  }
}
