import { limits } from '@/config/settings';
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { Protocol, type RequestId } from '@/network/protocol/Protocol';
import type { RewardRow } from '@/static_data/RewardRow';
import type { Feature, Service } from '../feature';
import type { Player } from '../Player';
import { endOf, secondsSince } from '../time';
import { isGrown } from '../whenGrown';

const DAY = 86_400;
/** Length of an activity and of its cycle in days; a third of all activities run at any time. */
const [LENGTH, CYCLE] = [3, 9];
/** Days between the starts of two neighbouring activities. */
const APART = 4;

/** Level from which most activities are open, as new lords get them one after another. */
const FROM_LEVEL = 9;
const FIRST_LEVELS: Partial<Record<ACTIVITY_TYPE, number>> = {
  [ACTIVITY_TYPE.LOGIN]: 0,
  [ACTIVITY_TYPE.NEW_SIGN]: 0,
  [ACTIVITY_TYPE.PASSPORT]: 8,
  [ACTIVITY_TYPE.EIGHT_MATRIX]: 12,
};

/** One run of an activity, in server seconds. */
export interface Run {
  readonly number: number;
  /** Day of the run, from 1. */
  readonly day: number;
  readonly startTime: number;
  readonly endTime: number;
}

/** Parts of an activity beside its requests. */
export interface Festival {
  /** Offer in the format of `ActivityInfos`; some activities send it themselves. */
  offer?(): object;
  /** Value of the day record; 0 without one. */
  value?(): number;
  /** Sends further data at login, and after the offer. */
  tell?(): void;
  /** Announces the start or end in a message of its own, in place of a day record. */
  announce?(isOn: boolean): void;
  /** Resets the player's progress for another run. */
  begin?(): void;
}

export interface FestivalService extends Service {
  /** Day of the run, from 1; 0 while the activity is off. */
  today(): number;
  /** Handles a request while the activity is on; otherwise the player is told that it is over. */
  claim<Request extends object>(id: RequestId<Request>, answer: (request: Request) => void): void;
  /** Sends the day record with its new value. */
  tellDay(): void;
}

/**
 * Activity that runs by the calendar, with a name for players. The setting PRACTICE_ACTIVITIES=all
 * opens all activities at every level. `runFor` replaces the usual times.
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
        const isNewDay = turn();
        if (run) answer(request);
        if (isNewDay) greet();
        else if (!run) tellDay();
      });
    const plan = play(player, { ...service, claim, tellDay, today: () => day });

    /** Ends the last run and starts the next one; returns whether the day has changed. */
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
      // The client cannot know the end of what it has no day record for.
      if (run || plan.announce) greet();
    });
    on(Protocol.C_2_S_KEEP_ALIVE, () => {
      if (turn()) greet();
      // The player has made progress.
      else if (run && value() !== told) tellDay();
    });
    on(Protocol.C_2_S_ACTIVITY_INFO, (request) => {
      if (request.activityType !== activityType || !run) return;
      if (plan.offer) tellOffer(send, activityType, run, plan.offer());
      plan.tell?.();
    });
  };
}

/** Sends the offer of an activity in as many parts as needed. */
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
    // Ends the part at a whole character.
    while (end < bytes.length && (bytes[end] & 0xc0) === 0x80) end--;
    pieces.push(bytes.toString('utf8', start, end));
    start = end;
  }
  return pieces;
}

/** Days since the start of an activity's first cycle. */
const cycled = (type: ACTIVITY_TYPE): number => secondsSince(0) / DAY + type * APART;

/**
 * Present run of an activity, if it is on. `after` adds days in which the player can still spend
 * his gains.
 */
export function runOf(type: ACTIVITY_TYPE, after = 0): Run | undefined {
  const length = process.env.PRACTICE_ACTIVITIES === 'all' ? CYCLE : LENGTH;
  const passed = cycled(type) % CYCLE;
  return passed < length + after
    ? makeRun(Math.floor(cycled(type) / CYCLE), passed, length)
    : undefined;
}

/** Run of some length that began `passed` days ago. */
export const makeRun = (number: number, passed: number, length: number): Run => ({
  number,
  day: Math.floor(passed) + 1,
  startTime: Math.floor(endOf(-passed * DAY) / 1000),
  endTime: Math.floor(endOf((length - passed) * DAY) / 1000),
});

/** Run before another one. */
export function runBefore({ number, startTime, endTime }: Run): Run {
  const apart = Math.round((endOf(CYCLE * DAY) - Date.now()) / 1000);
  return { number: number - 1, day: 1, startTime: startTime - apart, endTime: endTime - apart };
}

/** Reward in the activities' format: kind, id and number. Resources have no id. */
export type Gift = readonly [kind: number, id: number, num: number];

/** Rewards by their condition: a level, an amount or a rank. */
export type Gifts = Readonly<Record<number, readonly Gift[]>>;

/** Rewards in the client's format. */
export const giftTexts = (gifts: Gifts): Record<string, string[]> =>
  Object.fromEntries(
    Object.entries(gifts).map(([step, rewards]) => [step, rewards.map((gift) => gift.join('x'))]),
  );

export const rewardOf = ([costType, id, num]: Gift): RewardRow =>
  id ? { costType, value: id, num } : { costType, value: num };
