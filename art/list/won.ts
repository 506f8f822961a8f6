import type { List } from '../paint/List';

/** The stage on which everything new appears. */
export default {
  pictures: { 'ui/scenes/won': ['{ring,dust,dusk}', 'light/{1,2,3,4,5,6,7}', 'stroke/red'] },
} satisfies List;
