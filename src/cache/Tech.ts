import { Model } from './Model';

/** The technologies and their levels. */
export class Tech extends Model {
  constructor() {
    super('Tech');
  }
}
