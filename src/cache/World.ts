import { Model } from './Model';

/** The areas of the world and the cities in them. */
export class World extends Model {
  constructor() {
    super('World');
  }
}
