import { Model } from './Model';

/** The tasks of the chapters. */
export class NewTask extends Model {
  clear(): void {}

  constructor() {
    super('NewTask');
  }
}
