import { BUILTIN_TASK_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { BuiltInJson, type BuiltInRow } from '@/static_data/BuiltInJson';
import type { RewardRow } from '@/static_data/RewardRow';
import { daysPassed } from '../date';
import { table } from '../table';

/** Days for which each event runs. */
const LENGTH = 2;
const DAY = 86_400;
const events = Object.values(table(BuiltInJson).json);

/** Present event; they run in turn. */
export const eventNow = (): BuiltInRow => events[Math.floor(daysPassed() / LENGTH) % events.length];

/** Seconds of the tables until the next event. */
export const eventLeft = (): number => (LENGTH - (daysPassed() % LENGTH)) * DAY;

/** Factor of a chore's rewards during the event. */
export const timesOf = (task: BUILTIN_TASK_TYPE): number =>
  Object.values(eventNow().Double ?? {}).find(({ taskType }) => taskType === task)?.double ?? 1;

/** Gifts of a tavern guest during the event. */
export const giftsOfGuest = (gifts: readonly RewardRow[]): RewardRow[] =>
  gifts.map((gift) =>
    gift.costType === Kind.MILITARY
      ? { ...gift, value: gift.value * timesOf(BUILTIN_TASK_TYPE.DOUBLE_GET) }
      : gift,
  );
