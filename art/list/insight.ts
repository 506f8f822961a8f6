import type { List } from '../paint/List';

/** The stairs of rock up to a general's next quality. */
export default {
  pictures: {
    'ui/scenes/insight': [
      '{hills,mist,start,summit,stair,dullStair,rim}',
      '{glory,light,sparkle,offer,next}',
    ],
    'ui/general': ['c496_1'],
  },
} satisfies List;
