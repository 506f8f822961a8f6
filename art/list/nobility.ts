import { TITLES } from '@/rules/nobility';
import type { List } from '../paint/List';

/** The stairs of nobility with the hats of its ranks, and the hall where offices are held. */
export default {
  pictures: {
    'ui/scenes/nobility': [
      '{stairs,lord,chamberlain,page,sword,gift,office,column}',
      'mark/{lit,dim}',
      'flag/{shu,wei,wu}',
      ...Array.from({ length: TITLES }, (_, place) => `hat/${place}`),
    ],
  },
  clips: ['effect/ui/{QT236,QT237}'],
  like: { 'effect/ui/{QT236,QT237}': 'effect/ui/QT267' },
} satisfies List;
