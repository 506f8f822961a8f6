import { Model } from './Model';

/** The mailbox. */
export class Mail extends Model {
  constructor() {
    super('Mail');
  }
}
