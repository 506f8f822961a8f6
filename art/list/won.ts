import type { LevelFunctionRow } from '@/static_data/LevelFunctionObj';
import type { List } from '../paint/List';
import { tables } from '../paint/tables';

const { Functions } = tables.get('LevelFunction') as {
  Functions: readonly { Function: readonly LevelFunctionRow[] }[];
};
const opened = Functions.flatMap((group) => group.Function);

/** The stage on which everything new appears, and the functions that open on it. */
export default {
  pictures: {
    'ui/scenes/won': [
      '{ring,dust,dusk}',
      'signature/{arrow,blade,feathers,page,print}',
      'light/{1,2,3,4,5,6,7}',
      'stroke/red',
      ...opened.map(({ building, sign }) => (building ? `building/${building}` : `sign/${sign}`)),
    ],
  },
} satisfies List;
