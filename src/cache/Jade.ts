import { Model } from './Model';

/** The jade trade. */
export class Jade extends Model {
  constructor() {
    super('Jade');
  }
}
