import type { List } from '../paint/List';

/** The garden in which red children become purple ones. */
export default {
  pictures: {
    'ui/scenes/child_purple': [
      '{garden,stream,leaves,petals,books,bowl,twig}',
      'cluster/{50,70,90,110,130}',
      'post/{small,home,great}',
    ],
    'images/Child': ['d1473_{1,2,3}'],
    'ui/scenes/kid/figure/boy_purple': [
      'body/{balance,wish,staff,flag,stars,grip}',
      'head/grown/{smile,laugh,firm,glad}',
      'back/grown',
    ],
    'ui/scenes/kid/figure/girl_purple': ['body/grip'],
  },
} satisfies List;
