/*
 * Joins the fixed pictures of the stall with prize pictures named from the rewards in the `Jug`
 * table.
 */
import type { List } from '../paint/List';
import { tables } from '../paint/tables';

/**
 * Only the fields that make a picture's name: `costType` 3 with `value` 50 gives `3_50`.
 */
interface Tier {
  readonly Reward: readonly { costType: number; value: number }[];
}

/**
 * Tiers are flattened into one list, and their keys are dropped.
 */
const { Range: tiers } = tables.get('Jug') as { Range: Record<string, Tier> };

/** The stall with the cheeky jars, and what may be in them. */
export default {
  pictures: {
    'ui/scenes/jar': [
      '{stall,curtain,ground,whole,hood,shards}/{normal,advanced,super}',
      'broken/{normal,advanced,super}/{0,1,2}',
      'face/{grin,smug,tongue,laugh,dread,wince}',
      ...['shadow', 'flash', 'mallet', 'bomb'],
    ],
    'images/Item/hittank': Object.values(tiers).flatMap(({ Reward }) =>
      Reward.map(({ costType, value }) => `${costType}_${value}`),
    ),
  },
} satisfies List;
