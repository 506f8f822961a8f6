import { limits } from '@/config/settings';
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { Protocol, type RequestId } from '@/network/protocol/Protocol';
import type { RewardRow } from '@/static_data/RewardRow';
import type { Feature, Service } from '../feature';
import type { Player } from '../Player';
import { endOf, secondsSince } from '../time';
import { isGrown } from '../whenGrown';

const DAY = 86_400;
/** Each activity lasts so many days of so many, so that a third of them are on at any time. */
const [LENGTH, CYCLE] = [3, 9];
/** Two activities that are neighbours begin so many days apart. */
const APART = 4;

/** New lords meet the activities one after another, each from a level on: most of them from this one. */
const FROM_LEVEL = 9;
const FIRST_LEVELS: Partial<Record<ACTIVITY_TYPE, number>> = {
  [ACTIVITY_TYPE.LOGIN]: 0,
  [ACTIVITY_TYPE.NEW_SIGN]: 0,
  [ACTIVITY_TYPE.PASSPORT]: 8,
  [ACTIVITY_TYPE.EIGHT_MATRIX]: 12,
};

/** One time that an activity is on, by the server's clock in seconds. */
export interface Run {
  readonly number: number;
  /** Today, from 1 on. */
  readonly day: number;
  readonly startTime: number;
  readonly endTime: number;
}

/** What an activity brings to the practice server besides its answers. */
export interface Festival {
  /** What it offers, in the form that `ActivityInfos` gives it; some tell it in messages of their own. */
  offer?(): object;
  /** The value of its day record; 0 without one. */
  value?(): number;
  /** Tells what else the client has to know: at login, and behind the offer. */
  tell?(): void;
  /** Tells in a message of its own that it is on or over, in place of a day record. */
  announce?(isOn: boolean): void;
  /** Another run begins: what the player has taken before no longer counts. */
  begin?(): void;
}

export interface FestivalService extends Service {
  /** The day of the run, from 1 on; 0 while the activity is off. */
  today(): number;
  /** Answers a request of the activity. Once that is over the player hears so. */
  claim<Request extends object>(id: RequestId<Request>, answer: (request: Request) => void): void;
  /** Tells the day record again, with another value. */
  tellDay(): void;
}

/**
 * An activity that comes and goes by the calendar, with a name for players. With the setting PRACTICE_ACTIVITIES=all
 * every one of them is on, and new lords need not grow first. `runFor` gives one times of its own.
 */
export function festival(
  activityType: ACTIVITY_TYPE,
  activityName: string,
  play: (player: Player, service: FestivalService) => Festival,
  runFor: (player: Player) => Run | undefined = () => runOf(activityType),
): Feature {
  return (player, service) => {
    const { on, send, atLogin } = service;
    let run: Run | undefined;
    let day = 0;
    let told = 0;
    const from = FIRST_LEVELS[activityType] ?? FROM_LEVEL;
    const value = () => (run ? (plan.value?.() ?? 0) : -1);
    const tellDay = () => {
      if (plan.announce) return plan.announce(run !== undefined);
      const { startTime = 0, endTime = 0 } = run ?? {};
      told = value();
      const record = { activityType, activityName, startTime, endTime, value: told };
      send(Protocol.S_2_C_ACTIVITY_DAY, record);
    };
    const claim: FestivalService['claim'] = (id, answer) =>
      on(id, (request) => {
        turn();
        if (run) answer(request);
        else tellDay();
      });
    const plan = play(player, { ...service, claim, tellDay, today: () => day });

    /** Ends the run that is over, and begins the next one; says whether anything is new today. */
    const turn = (): boolean => {
      const next = isGrown(player, from) ? runFor(player) : undefined;
      const today = next?.day ?? 0;
      if (next?.number === run?.number && today === day) return false;
      day = today;
      if (next?.number !== run?.number) {
        run = next;
        plan.begin?.();
      }
      return true;
    };
    const greet = () => {
      tellDay();
      if (run) plan.tell?.();
    };
    turn();

    atLogin(() => {
      turn();
      if (run) greet();
    });
    on(Protocol.C_2_S_KEEP_ALIVE, () => {
      if (turn()) greet();
      // The player has come further.
      else if (run && value() !== told) tellDay();
    });
    on(Protocol.C_2_S_ACTIVITY_INFO, (request) => {
      if (request.activityType !== activityType || !run) return;
      if (plan.offer) tellOffer(send, activityType, run, plan.offer());
      plan.tell?.();
    });
  };
}

/** Sends what an activity offers, in as many pieces as it needs. */
export function tellOffer(
  send: Service['send'],
  activityType: ACTIVITY_TYPE,
  { startTime, endTime }: Pick<Run, 'startTime' | 'endTime'>,
  offer: object,
): void {
  const pieces = piecesOf(JSON.stringify(offer));
  for (const [at, activityInfo] of pieces.entries()) {
    const index = pieces.length - 1 - at;
    send(Protocol.S_2_C_ACTIVITY_INFO, { index, activityType, startTime, endTime, activityInfo });
  }
}

function piecesOf(text: string): string[] {
  const bytes = Buffer.from(text);
  const pieces: string[] = [];
  for (let start = 0; start < bytes.length; ) {
    let end = Math.min(start + limits.ASSISTANT_SETTING_LEN, bytes.length);
    // Whole characters only
    while (end < bytes.length && (bytes[end] & 0xc0) === 0x80) end--;
    pieces.push(bytes.toString('utf8', start, end));
    start = end;
  }
  return pieces;
}

/** The days that an activity has been in its cycle, from the server's first one on. */
const cycled = (type: ACTIVITY_TYPE): number => secondsSince(0) / DAY + type * APART;

/**
 * The run that an activity is in now, if it is on; with `after` also for so many days behind its end, in which the player
 * can still spend what it has brought him.
 */
export function runOf(type: ACTIVITY_TYPE, after = 0): Run | undefined {
  const length = process.env.PRACTICE_ACTIVITIES === 'all' ? CYCLE : LENGTH;
  const passed = cycled(type) % CYCLE;
  return passed < length + after
    ? makeRun(Math.floor(cycled(type) / CYCLE), passed, length)
    : undefined;
}

/** A run of some length, of which so many days have passed. */
export const makeRun = (number: number, passed: number, length: number): Run => ({
  number,
  day: Math.floor(passed) + 1,
  startTime: Math.floor(endOf(-passed * DAY) / 1000),
  endTime: Math.floor(endOf((length - passed) * DAY) / 1000),
});

/** The run of the same activity that came before another one. */
export function runBefore({ number, startTime, endTime }: Run): Run {
  const apart = Math.round((endOf(CYCLE * DAY) - Date.now()) / 1000);
  return { number: number - 1, day: 1, startTime: startTime - apart, endTime: endTime - apart };
}

/** A reward as activities write it: kind, id and number. Resources have no id. */
export type Gift = readonly [kind: number, id: number, num: number];

/** By what they ask for: a level, an amount or a rank. */
export type Gifts = Readonly<Record<number, readonly Gift[]>>;

/** The gifts as the client reads them. */
export const giftTexts = (gifts: Gifts): Record<string, string[]> =>
  Object.fromEntries(
    Object.entries(gifts).map(([step, rewards]) => [step, rewards.map((gift) => gift.join('x'))]),
  );

export const rewardOf = ([costType, id, num]: Gift): RewardRow =>
  id ? { costType, value: id, num } : { costType, value: num };
