import type { List } from '../paint/List';

/** The workshop of the seal-cutters. */
export default {
  pictures: { 'ui/scenes/etched_house': ['workshop', 'bed/{attack,defence,soldiers}'] },
} satisfies List;
