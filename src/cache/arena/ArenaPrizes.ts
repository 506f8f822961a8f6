import { getCostInfo } from '@/static_data/costInfo';
import { StaticData } from '@/static_data/StaticData';
import type { ArenaReward } from './Arena';

/** A `REWARD_GOODS_TYPE`, how much of it, and 1 when that much is given for each level of the lord. */
export type ArenaPrize = readonly [costType: number, count: number, perLevel?: number];

/** Rewards at each settlement by rank; the last ones also count for all later ranks. */
export interface ArenaConfig {
  /** Arena points. */
  readonly integral: Readonly<Record<number, number>>;
  readonly rewards: Readonly<Record<number, readonly ArenaPrize[]>>;
}

/** A `REWARD_GOODS_TYPE`, the item or how much of it, and how many times. */
export type ArenaGift = readonly [costType: number, value: number, num: number];

/** A prize in words, for a lord of that level. */
export function prizeText([costType, count, perLevel]: ArenaPrize, level: number): string {
  const name = StaticData.instance.types.getCostTypeAttrById(costType, 'name');
  return `${name}*${perLevel === 1 ? count * level : count}`;
}

/** Reads what the server says of the ranks; nothing from a text that says something else. */
export function readArenaConfig(text: string): ArenaConfig {
  const { integral = {}, rewards = {} } = Object(parse(text));
  return { integral, rewards };
}

/** Reads the rewards that wait for the player. */
export function readArenaRewards(text: string): ArenaReward[] {
  const entries = parse(text);
  return Array.isArray(entries)
    ? entries.map(({ rank = 0, integral = 0, reward = [] }) => ({
        rank,
        integral,
        reward: reward.map((gift: ArenaGift) => getCostInfo(...gift)),
      }))
    : [];
}

function parse(text: string): unknown {
  try {
    return text === '' ? null : JSON.parse(text);
  } catch {
    console.error('What the arena gives cannot be read');
    return null;
  }
}
