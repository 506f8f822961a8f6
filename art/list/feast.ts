import type { List } from '../paint/List';
import generals from './generals';

const people = generals.pictures['ui/scenes/figure'];

/** An atlas for each: one general is feasted at a time. */
const LAYERS = ['{body,cup}'];

/** The evening table at which generals are feasted. */
export default {
  pictures: {
    'ui/scenes/feast': ['{hall,table,lantern,light,steam,cords,next}'],
    'ui/scenes/feast/dish': ['{bun,meat,wine,silver,order}'],
    'images/Icon': ['d784_{6,7,8,9,10,11,15,16}'],
    ...Object.fromEntries(people.map((name) => [`ui/scenes/feast/guest/${name}`, LAYERS])),
  },
} satisfies List;
