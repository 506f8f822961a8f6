import type { List } from '../paint/List';

/** The road of the merchants. */
export default {
  pictures: { 'ui/scenes/caravan': ['{road,wagon,goods}', 'man/{0,1,2,3}'] },
} satisfies List;
