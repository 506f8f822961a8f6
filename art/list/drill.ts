import type { List } from '../paint/List';
import generals from './generals';

const people = generals.pictures['ui/scenes/figure'];

/** An atlas for each: only a few of them train. */
const LAYERS = ['{body,weapon,hand}'];

/** Pictures of today's recruits and of the drill field. */
export default {
  pictures: {
    'ui/scenes/recruit': ['sky', 'beams', 'hills', 'sparkle', 'horse/horse_{1,2,3,4,5}'],
    'ui/scenes/drill': [
      '{yard,help,close}',
      'floor/{free,used,chosen}',
      'aim/{straw,target}',
      '{plot,blow,dust,halo,ring}',
    ],
    ...Object.fromEntries(people.map((name) => [`ui/scenes/drill/trainee/${name}`, LAYERS])),
  },
} satisfies List;
