import type { List } from '../paint/List';
import { textsOf } from '../paint/tables';

/** The board on which the player places his generals before a fight. */
export default {
  pictures: {
    'ui/scenes/prefight': [
      'place/{ours,theirs}/{open,closed}/{1,2,3,4,5,6,7,8,9}',
      'arrow/{left,right}',
    ],
    'images/ResType': [
      ...textsOf('Types', 'buffIcon').map((name) => name.toUpperCase()),
      // What items are sold for
      'res_{1,16}',
    ],
  },
} satisfies List;
