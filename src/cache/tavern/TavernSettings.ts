import { Model } from '@/cache/Model';

type Config = Record<string, unknown>;

/** How the tavern's talks go by themselves, as the player has chosen it and the server keeps it for him. */
export abstract class TavernSettings extends Model {
  /** With nobody left to talk to he invites for a drink, else he moves on to another city. */
  isDrink = false;

  // Whom he talks to
  isGeneral = false;
  isSpeGeneral = false;
  /** All gods ... */
  isNpc = false;
  /** ... or those of these ids. */
  autoNpcList: number[] = [];
  /** The guests of the tavern's festival. */
  isBackNpc = false;

  /** Talks that are left. */
  autoCount = 0;
  /** The generals who get what gods teach, the dearest first. */
  autoGeneralList: number[] = [];

  // Choices that only the assistant knows
  isAuotBuy = false;
  isCasualTalk = false;

  parseTavernData({ tavern }: Config): void {
    if (!isConfig(tavern)) {
      return;
    }
    this.isDrink = isSet(tavern.isDrink);
    this.isGeneral = isSet(tavern.isGeneral);
    this.isNpc = isSet(tavern.isNpc);
    this.autoCount = Number(tavern.count) || 0;
    this.autoGeneralList = listOf(tavern.gList);
    this.autoNpcList = listOf(tavern.nNpc);
    this.isBackNpc = isSet(tavern.isBackNpc);
    this.isAuotBuy = isSet(tavern.autoBuyCount);
    this.isCasualTalk = isSet(tavern.casualTalk);
    this.isSpeGeneral = isSet(tavern.isSpecialGeneral);
  }

  /** Leaves alone what other versions have written beside it. */
  saveTavernData(config: Config): void {
    config.tavern = {
      ...(isConfig(config.tavern) && config.tavern),
      isDrink: flag(this.isDrink),
      isGeneral: flag(this.isGeneral),
      isNpc: flag(this.isNpc),
      count: String(this.autoCount),
      gList: this.autoGeneralList,
      nNpc: this.autoNpcList,
      isBackNpc: [Number(this.isBackNpc)],
      autoBuyCount: flag(this.isAuotBuy),
      casualTalk: flag(this.isCasualTalk),
      isSpecialGeneral: flag(this.isSpeGeneral),
    };
  }
}

function isConfig(value: unknown): value is Config {
  return value instanceof Object && !Array.isArray(value);
}

/** "1", 1 and [1] all stand for yes. */
function isSet(value: unknown): boolean {
  return Boolean(Number(value));
}

function listOf(value: unknown): number[] {
  return Array.isArray(value) ? value : [];
}

const flag = (isOn: boolean) => (isOn ? '1' : '0');
