import { CountryWarStateEnum as State } from '@/core/enum/NewWorldEnum';
import { endOf, secondsSince } from '../time';
import season from './data/season.json';

const DAY = 86_400;
const SEASON = season.days.length * DAY;

const secondsOf = (time: string): number => {
  const [hours, minutes] = time.split(':').map(Number);
  return 60 * (60 * hours + minutes);
};
const clock = season.clock.map(({ from, state, share }) => ({
  from: secondsOf(from),
  state: state as State,
  share,
}));
const hourOf = (state: State) => clock.find((row) => row.state === state)?.from ?? 0;
const BEGIN = hourOf(State.COUNTRY_WAR_FIGHT);
const END = hourOf(State.COUNTRY_WAR_RECUPERATION);

/** The seasons of the new world, their days and the hours of war. Its moments are seconds since the first season. */
export class Calendar {
  /** The evening before a war, and one that has just begun. */
  static readonly EVE = 13 * DAY + secondsOf('21:30');
  static readonly WAR = 14 * DAY + secondsOf('09:30');

  private readonly _opened = Date.now();

  constructor(private readonly _start: number) {}

  get now(): number {
    return this._start + secondsSince(this._opened);
  }

  /** A moment by the clock that all players share, in seconds since 1970. */
  toClock(moment: number): number {
    return Math.ceil(endOf(moment - this.now) / 1000);
  }

  seasonAt(moment: number): { start: number; end: number; name: string } {
    const index = Math.floor(moment / SEASON);
    const name = season.names[index % season.names.length];
    return { start: index * SEASON, end: (index + 1) * SEASON, name };
  }

  stateAt(moment: number): State {
    return this._hourAt(moment)?.state ?? State.NONE;
  }

  /** The part of all lords who are out at war, from 0 to 1. */
  shareAt(moment: number): number {
    return this._hourAt(moment)?.share ?? 0;
  }

  /** The war that is fought at a moment, or the next one. */
  warAt(moment: number): { start: number; end: number } {
    let day = Math.floor(moment / DAY);
    while (!isWarDay(day) || day * DAY + END <= moment) day++;
    return { start: day * DAY + BEGIN, end: day * DAY + END };
  }

  private _hourAt(moment: number) {
    if (!isWarDay(Math.floor(moment / DAY))) return undefined;
    return clock.findLast(({ from }) => from <= moment % DAY);
  }
}

const isWarDay = (day: number): boolean => season.days[day % season.days.length].war > 0;
