import type { List } from '../paint/List';

/** The camp of a raid team. */
export default {
  pictures: { 'ui/scenes/raid': ['camp'] },
} satisfies List;
