/*
 * Holds what the festival guests of the tavern give and announces two festivals to a player. The
 * tavern reads the same gift table when such a guest is heard, so what is announced and what is
 * given agree. For the announcement the gifts are turned into nested lists and packed as JSON, and
 * two messages go out for each festival.
 */
import { ACTIVITY_TYPE, EFFECT_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import type { RewardRow } from '@/static_data/RewardRow';
import type { PracticeLink } from '../../link/PracticeLink';
import { now } from '../time';

export interface Lesson {
  readonly effectType: EFFECT_TYPE;
  readonly effectValue: number;
}

interface Gifts {
  readonly rewards?: readonly RewardRow[];
  readonly lesson?: Lesson;
}

const MONTH = 30 * 86_400;

/** Gifts of the guests in the tavern's festival, by guest id. */
export const FESTIVAL_GIFTS: Readonly<Record<number, Gifts>> = {
  201: { rewards: [{ costType: Kind.MILITARY, value: 60, multiplyLv: 1 }] },
  202: { lesson: { effectType: EFFECT_TYPE.ATTACK, effectValue: 3 } },
  203: { lesson: { effectType: EFFECT_TYPE.LEADER, effectValue: 3 } },
  204: {
    rewards: [
      { costType: Kind.COIN, value: 600, multiplyLv: 1 },
      { costType: Kind.PRESTIGE, value: 5, multiplyLv: 1 },
    ],
  },
};

/** Special generals in the other festival. */
const INVITED = [401, 402, 403];

/** Gifts by kind; points for attributes stand among the generals. */
function rewardOf({ rewards = [], lesson }: Gifts) {
  // Guest 204 gets the list [[600, 1]] under COIN and [[5, 1]] under PRESTIGE. A kind that occurs
  // twice would keep its last list alone, since the kinds become keys.
  const lists = rewards.map(({ costType, value, multiplyLv = 0 }) => [
    costType,
    [[value, multiplyLv]],
  ]);
  const lessons = lesson ? [[Kind.GENERAL, [[lesson.effectType, lesson.effectValue]]]] : [];
  return { reward: Object.fromEntries([...lists, ...lessons]) };
}

/** Sends both festivals, which are always on. */
export function tellFestivals(send: PracticeLink['send']): void {
  const gifts = Object.entries(FESTIVAL_GIFTS).map(([id, gift]) => [id, rewardOf(gift)]);
  // Spreading INVITED into an object makes the positions keys: 0 leads to 401, 1 to 402 and 2 to
  // 403.
  const festivals = [
    [ACTIVITY_TYPE.TAVERN, '酒馆盛会', Object.fromEntries(gifts)],
    [ACTIVITY_TYPE.TAVERN_GENERAL, '名将盛会', { ...INVITED }],
  ] as const;
  // The span starts at the moment of sending, so it is running whenever a player is told.
  const span = { startTime: now(), endTime: now() + MONTH };
  for (const [activityType, activityName, offer] of festivals) {
    const activityInfo = JSON.stringify(offer);
    send(Protocol.S_2_C_ACTIVITY_INFO, { ...span, index: 0, activityType, activityInfo });
    send(Protocol.S_2_C_ACTIVITY_DAY, { ...span, activityType, activityName, value: 0 });
  }
}
