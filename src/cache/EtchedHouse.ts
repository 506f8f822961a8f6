import { Model } from './Model';

/** The etched house: its stamps and its caravans. */
export class EtchedHouse extends Model {
  constructor() {
    super('EtchedHouse');
  }
}
