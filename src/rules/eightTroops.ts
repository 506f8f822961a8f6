/** The lord's level from which each difficulty of the eight troops is open. */
export const LEVELS_OF_FRONTS = [20, 45, 80, 180] as const;

/** Under which the description of the activity has the rewards of each difficulty. */
export const REWARDS_OF_FRONTS = [
  'easyRewards',
  'medRewards',
  'hardRewards',
  'hardestRewards',
] as const;

/** Kind, id and count; of resources an id of 1 means the count for each level of the player. */
export type FrontReward = readonly [kind: number, id: number, count: number];

/** Rewards of the activity by the number of the front. */
export type FrontRewards = Readonly<
  Record<string, Partial<Record<(typeof REWARDS_OF_FRONTS)[number], readonly FrontReward[]>>>
>;
