import type { List } from '../paint/List';

/** The food market, and the alley behind it. */
export default {
  pictures: { 'ui/scenes/market': ['square'] },
} satisfies List;
