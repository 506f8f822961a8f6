import { BUILTIN_TASK_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { BuiltInJson, type BuiltInRow } from '@/static_data/BuiltInJson';
import type { RewardRow } from '@/static_data/RewardRow';
import { daysPassed } from '../date';
import { table } from '../table';

/** Days for which each event runs. */
const LENGTH = 2;
const DAY = 86_400;
const events = Object.values(table(BuiltInJson).json);

/** The event that runs on this server: they take turns. */
export const eventNow = (): BuiltInRow => events[Math.floor(daysPassed() / LENGTH) % events.length];

/** Seconds of the tables' time until the next one. */
export const eventLeft = (): number => (LENGTH - (daysPassed() % LENGTH)) * DAY;

/** How many times over a chore pays while the event runs. */
export const timesOf = (task: BUILTIN_TASK_TYPE): number =>
  Object.values(eventNow().Double ?? {}).find(({ taskType }) => taskType === task)?.double ?? 1;

/** What a guest of the tavern gives while the event runs. */
export const giftsOfGuest = (gifts: readonly RewardRow[]): RewardRow[] =>
  gifts.map((gift) =>
    gift.costType === Kind.MILITARY
      ? { ...gift, value: gift.value * timesOf(BUILTIN_TASK_TYPE.DOUBLE_GET) }
      : gift,
  );
