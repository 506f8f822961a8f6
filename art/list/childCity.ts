/*
 * Lists the town once per season and the two governors, who share their faces. The town's folders
 * come from `SEASONS`, while `like` ties summer and autumn to spring by literal names, so a
 * renamed season must change in both places.
 */
import type { List } from '../paint/List';
import { SEASONS } from '../world/seasons';

/**
 * Names are relative to the season's folder. An empty alternative keeps the plain name:
 * `{slate,thatch,red}{,Turned}` gives six, among them `slate` and `slateTurned`.
 */
const TOWN = [
  'land',
  'wall',
  'city{White,Blue,Ye,ChangAn,LuoYang}',
  '{security,business,military,news}',
  '{slate,thatch,red}{,Turned}',
  '{pine,elm,plum,poplar,man,woman,elder,bridge,boat}',
];

/**
 * Spread after each governor's bodies; only the grown age is listed.
 */
const FACES = ['head/grown/{smile,laugh,firm,glad}', 'back/grown'];

/** Cities that the player's children govern. */
export default {
  pictures: {
    ...Object.fromEntries(SEASONS.map((season) => [`ui/scenes/child_city/town/${season}`, TOWN])),
    'ui/scenes/kid/figure/boy_governor': ['body/{stand,point,wish,grip}', ...FACES],
    'ui/scenes/kid/figure/girl_governor': ['body/{stand,point,wish,grip}', ...FACES],
    'ui/scenes/puppy': ['body', 'tail'],
    'ui/scenes/city_choice': [
      '{valley,light,cart,horse}',
      'parcel/{teal,violet,gold}',
      'mill/{stick,sails}',
    ],
    'ui/scenes/child_dig': ['{ground,pit,spade,clod,nook}'],
    'images/CityIcon': ['{baicheng,lancheng,yecheng,changan,luoyang}'],
    'ui/scenes/child_city': [
      'affair/{security,business,farm,defence,military,news}',
      'season/{spring,summer,autumn,winter}',
      'quarter/{past,now,next}',
      'notch',
      'clouds/{0,1}',
    ],
  },
  like: { 'ui/scenes/child_city/town/{summer,autumn}': 'ui/scenes/child_city/town/spring' },
} satisfies List;
