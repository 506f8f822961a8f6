import type { List } from '../paint/List';

/** The smelting house, and what it makes. */
export default {
  pictures: { 'ui/scenes/smelt': ['house'], 'ui/smelt': ['copper_{0,1,2,3,4}', 'gold'] },
  clips: ['effect/ui/smelt_output_{1,2,3,4,5,6,7,8,9,10}'],
} satisfies List;
