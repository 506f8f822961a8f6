import type { List } from '../paint/List';

/** Lights for a raised or won object. */
export default {
  pictures: { 'ui/scenes/weight': ['burst', 'ring', 'glint', 'spot'] },
} satisfies List;
