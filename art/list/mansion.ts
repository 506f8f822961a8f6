import type { List } from '../paint/List';
import { ladies } from './confidant';

/** The yard of the mansion, and the family that fills it. */
export default {
  pictures: {
    'ui/scenes/mansion': ['yard', 'fence', 'kite', 'child/{reads,plays,flies}'],
    'ui/scenes/mansion/wife': ladies,
  },
} satisfies List;
