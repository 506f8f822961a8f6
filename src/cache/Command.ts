import { Model } from './Model';

/** The elite forces and their tasks. */
export class Command extends Model {
  constructor() {
    super('Command');
  }
}
