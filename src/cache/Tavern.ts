import { Model } from './Model';

/** How the tavern's talks go by themselves, as the server keeps it for the player. */
export type TavernSettings = Record<string, unknown>;

/** The tavern: its guests, and the settings for talks that go by themselves. */
export class Tavern extends Model {
  settings: TavernSettings = {};

  constructor() {
    super('Tavern');
  }

  parseTavernData({ tavern }: { tavern?: TavernSettings }): void {
    this.settings = tavern ?? {};
  }

  saveTavernData(config: { tavern?: TavernSettings }): void {
    config.tavern = this.settings;
  }
}
