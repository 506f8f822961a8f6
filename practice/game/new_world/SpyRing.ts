import { CommonConfig } from '@/core/config/CommonConfig';
import { draw, roll } from '../dice';
import { endOf } from '../time';
import type { City } from './City';
import type { Warlord } from './Warlord';

/** Seconds after which a city can be searched again, and for which whoever was found there hides. */
const QUIET = 600;
const HUNT = 14_400;
/** So many spies of lords whom nobody plays are in a city at most. */
const STRANGERS = 3;

/** Somebody's spy in a city of another country. */
export class Spy {
  readonly start = Date.now();
  /** When he leaves the city. */
  end = endOf(CommonConfig.NEW_WORLD_SPY_SINGLE_TIME);
  /** Who has found him, and when. */
  finder: Warlord | null = null;
  foundAt = 0;
  isAttacked = false;

  constructor(
    /** Tells him apart from all others. */
    readonly index: number,
    readonly master: Warlord,
    readonly city: City,
  ) {}
}

/** All spies of a world: those whom players send, and those who are found where somebody searches. */
export class SpyRing {
  private _spies: Spy[] = [];
  private _lastIndex = 0;
  /** From when on each city can be searched again. */
  private readonly _quiet = new Map<City, number>();

  send(master: Warlord, city: City): void {
    this._spies.push(new Spy(++this._lastIndex, master, city));
  }

  /** Those whom somebody has out and nobody has found. */
  sentBy(master: Warlord): Spy[] {
    return this._spies.filter((spy) => spy.master === master && !spy.finder);
  }

  /** Those of them whose time is over come home. */
  takeHome(master: Warlord): Spy[] {
    const home = this.sentBy(master).filter(({ end }) => end <= Date.now());
    this._spies = this._spies.filter((spy) => !home.includes(spy));
    return home;
  }

  foundIn(city: City): Spy[] {
    return this._spies.filter((spy) => spy.city === city && spy.finder && spy.end > Date.now());
  }

  quietUntil(city: City): number {
    return this._quiet.get(city) ?? 0;
  }

  /** Finds whoever is in a city, some of them sent by others who want to know something. */
  search(city: City, finder: Warlord, others: readonly Warlord[]): Spy[] {
    this._quiet.set(city, endOf(QUIET));
    for (const master of draw(others, roll(STRANGERS + 1))) this.send(master, city);
    const found = this._spies.filter((spy) => spy.city === city && !spy.finder);
    for (const spy of found) {
      Object.assign(spy, { finder, foundAt: Date.now(), end: endOf(HUNT) });
    }
    return found;
  }
}
