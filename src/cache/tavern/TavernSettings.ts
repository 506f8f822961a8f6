import { Model } from '@/cache/Model';

type Config = Record<string, unknown>;

/** Settings of the tavern's automatic talks, which the server stores. */
export abstract class TavernSettings extends Model {
  /**
   * Whether guests are replaced by an invitation when nobody is left; otherwise the player changes
   * the city.
   */
  isDrink = false;

  // People to talk to
  isGeneral = false;
  isSpeGeneral = false;
  /** Whether all gods are selected. */
  isNpc = false;
  /** Ids of the selected gods. */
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
