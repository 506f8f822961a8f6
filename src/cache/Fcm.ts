import { Model } from './Model';

/** Keeps to the rules against addiction. */
export class Fcm extends Model {
  constructor() {
    super('Fcm');
  }
}
