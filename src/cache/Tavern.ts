import { TavernSettings } from './TavernSettings';

/** The tavern: its guests, and the talks with them that go by themselves. */
export class Tavern extends TavernSettings {
  constructor() {
    super('Tavern');
  }
}
