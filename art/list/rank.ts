import type { List } from '../paint/List';

/** The square where the lists of honour hang, and the medals of the first three. */
export default {
  pictures: { 'ui/scenes/rank': ['square', 'medal/{1,2,3}'] },
} satisfies List;
