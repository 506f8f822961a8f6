import type { List } from '../paint/List';

/** The hall in which a general's looks hang. */
export default {
  pictures: { 'ui/scenes/collection': ['hall', 'scroll', 'hem', 'furled'] },
} satisfies List;
