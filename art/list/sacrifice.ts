import type { List } from '../paint/List';

/** The altar at sunrise, who stands round it, and the columns that the nations fill with their gifts. */
export default {
  pictures: {
    'ui/scenes/sacrifice': [
      ...['altar', 'dish', 'priest', 'fire', 'vessel', 'sparks', 'flash'],
      'flag/{wei,wu,shu,han}',
      'lord/{caocao,liubei,sunquan,zhugeliang}',
      ...['well', 'given/{shu,wu,wei}', 'surface', 'threshold', 'chest/{1,2,3}/{shut,open}'],
    ],
  },
  clips: ['effect/ui/sacrifice/QT264'],
} satisfies List;
