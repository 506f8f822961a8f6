import { CommonConfig } from '@/core/config/CommonConfig';
import { draw, roll } from '../dice';
import { endOf } from '../time';
import type { City } from './City';
import type { Warlord } from './Warlord';

/** Seconds until a city can be searched again, and for which a discovered spy stays hidden. */
const SEARCH_COOLDOWN = 600;
const HUNT = 14_400;
/** Largest number of simulated spies in a city. */
const SIMULATED_SPIES = 3;

/** A spy in a city of another country. */
export class Spy {
  readonly start = Date.now();
  /** Time at which he leaves the city. */
  end = endOf(CommonConfig.NEW_WORLD_SPY_SINGLE_TIME);
  /** Warlord who has found him, and when. */
  finder: Warlord | null = null;
  foundAt = 0;
  isAttacked = false;

  constructor(
    /** Number that identifies the spy. */
    readonly index: number,
    readonly master: Warlord,
    readonly city: City,
  ) {}
}

/** All spies of the new world, sent by players or simulated. */
export class SpyRing {
  private _spies: Spy[] = [];
  private _lastIndex = 0;
  /** Earliest time of the next search, by city. */
  private readonly _quiet = new Map<City, number>();

  send(master: Warlord, city: City): void {
    this._spies.push(new Spy(++this._lastIndex, master, city));
  }

  /** Undiscovered spies of a warlord. */
  sentBy(master: Warlord): Spy[] {
    return this._spies.filter((spy) => spy.master === master && !spy.finder);
  }

  /** Removes and returns a warlord's spies whose time is over. */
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

  /** Returns the spies found in a city, some of them simulated. */
  search(city: City, finder: Warlord, others: readonly Warlord[]): Spy[] {
    this._quiet.set(city, endOf(SEARCH_COOLDOWN));
    for (const master of draw(others, roll(SIMULATED_SPIES + 1))) this.send(master, city);
    const found = this._spies.filter((spy) => spy.city === city && !spy.finder);
    for (const spy of found) {
      Object.assign(spy, { finder, foundAt: Date.now(), end: endOf(HUNT) });
    }
    return found;
  }
}
