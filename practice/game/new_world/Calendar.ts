import { CountryWarStateEnum as State } from '@/core/enum/NewWorldEnum';
import { endOf, secondsSince } from '../time';
import season from './data/season.json';

const DAY = 86_400;
const SEASON = season.days.length * DAY;

export interface Span {
  readonly start: number;
  readonly end: number;
}

const secondsOf = (time: string): number => {
  const [hours, minutes] = time.split(':').map(Number);
  return 60 * (60 * hours + minutes);
};
const hours = season.clock.map(({ from, state }) => ({ from: secondsOf(from), state }));
const hourOf = (state: State) => hours.find((hour) => hour.state === state)?.from ?? 0;
const BEGIN = hourOf(State.COUNTRY_WAR_FIGHT);
const END = hourOf(State.COUNTRY_WAR_RECUPERATION);

/**
 * Seasons of the new world, their days and the hours of war. Internally it counts seconds from the
 * first season; its methods take and return milliseconds since 1970.
 */
export class Calendar {
  /** Second of the season on the evening before a war, and shortly after a war has begun. */
  static readonly EVE = 13 * DAY + secondsOf('21:30');
  static readonly WAR = 14 * DAY + secondsOf('10:30');

  private readonly _opened = Date.now();

  constructor(private readonly _start: number) {}

  /** Season at a time, with its number. */
  seasonAt(time: number): Span & { index: number; name: string } {
    const index = Math.floor(this._secondsAt(time) / SEASON);
    const name = season.names[index % season.names.length];
    return { ...this._spanOf(index * SEASON, (index + 1) * SEASON), index, name };
  }

  stateAt(time: number): State {
    const { day, second } = this._dayAt(time);
    const hour = isWarDay(day) ? hours.findLast(({ from }) => from <= second) : undefined;
    return hour?.state ?? State.NONE;
  }

  /** The day of the season from 1, and the hour as "09:05". */
  hourAt(time: number): { day: number; hour: string } {
    const { day, second } = this._dayAt(time);
    const minutes = Math.floor(second / 60);
    const parts = [Math.floor(minutes / 60), minutes % 60];
    const hour = parts.map((part) => `${part}`.padStart(2, '0')).join(':');
    return { day: 1 + (day % season.days.length), hour };
  }

  /** War at a time, or else the next one. */
  warAt(time: number): Span {
    let { day, second } = this._dayAt(time);
    for (; !isWarDay(day) || second >= END; day++) second = 0;
    return this._spanOf(day * DAY + BEGIN, day * DAY + END);
  }

  /** Latest war that has begun by a time. */
  warBefore(time: number): Span {
    let { day, second } = this._dayAt(time);
    for (; !isWarDay(day) || second < BEGIN; day--) second = DAY;
    return this._spanOf(day * DAY + BEGIN, day * DAY + END);
  }

  private _secondsAt(time: number): number {
    return this._start + secondsSince(this._opened, time);
  }

  private _dayAt(time: number): { day: number; second: number } {
    const seconds = this._secondsAt(time);
    return { day: Math.floor(seconds / DAY), second: seconds % DAY };
  }

  private _spanOf(...seconds: [number, number]): Span {
    const now = this._secondsAt(Date.now());
    const [start, end] = seconds.map((second) => Math.round(endOf(second - now)));
    return { start, end };
  }
}

const isWarDay = (day: number): boolean => (season.days.at(day % season.days.length)?.war ?? 0) > 0;
