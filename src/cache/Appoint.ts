import { Model } from './Model';

/** The draws of appointments. */
export class Appoint extends Model {
  constructor() {
    super('Appoint');
  }
}
