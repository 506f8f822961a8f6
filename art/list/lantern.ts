import type { List } from '../paint/List';

/** The night of the lanterns: the river, who stands on its bank, and what rises over it. */
export default {
  pictures: {
    'ui/scenes/lantern': [
      ...['river', 'inventor', 'kid/{boy,girl}', 'firework'],
      'wish/{wind,jingzhou,wine,world,candy,diaochan}',
      '{ordinary,senior,blank}/{lit,out}',
    ],
  },
} satisfies List;
