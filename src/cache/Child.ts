import { Model } from './Model';

/** The children and their school. */
export class Child extends Model {
  constructor() {
    super('Child');
  }
}
