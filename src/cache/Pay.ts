import { Model } from './Model';

/** Purchases. */
export class Pay extends Model {
  constructor() {
    super('Pay');
  }
}
