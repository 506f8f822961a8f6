import type { List } from '../paint/List';
import { textsOf } from '../paint/tables';

/** The tent in which the adviser tells what to do, and the signs of tasks. */
export default {
  pictures: {
    'ui/scenes/task': [
      'tent',
      'map',
      'chest/{closed,open}',
      'token/{one,two,three,done}',
      'ring/{well,gold}',
    ],
    'ui/scenes/task/sight': ['{1,2,3,4,5,6,7,8,9,10,11,12}'],
    'images/Item': ['hyd'],
    'images/Item/task': textsOf('Liveness', 'icon'),
  },
  clips: [
    'effect/ui/task/task_{2,3,4,5,6,7,8,9,10,11,12}',
    'effect/ui/{QT267,QT_003_1,QT_003_2,QT_003_3}',
  ],
  like: { 'effect/ui/QT_003_{1,2,3}': 'effect/ui/QT008' },
} satisfies List;
