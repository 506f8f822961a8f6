import type { List } from '../paint/List';

/** The lands of the new world, and who works on them. */
export default {
  pictures: {
    'ui/scenes/lands': [
      '{valley,paddies,guard,hoe,scarecrow,crow}',
      'estate/{huge,big}/{0,1,2,3,4,5}',
      'estate/small/{0,1}',
      'tiller/{0,1,2,3,4}',
      'holder/{1,2,3,4,5}',
      'arm/{2,3,4,5}',
    ],
    'ui/scenes/marks': ['ring/{gold,jade}'],
  },
} satisfies List;
