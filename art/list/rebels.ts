import type { List } from '../paint/List';

/** The field of the rebels, and how their camps fall. */
export default {
  pictures: { 'ui/scenes/rebels': ['field'] },
  clips: ['effect/ui/suppress_rebel/{QT094,QT150,slt_zd}'],
  like: {
    'effect/ui/suppress_rebel/QT094': 'effect/ui/QT008',
    'effect/ui/suppress_rebel/slt_zd': 'effect/battle/effect/CLASH',
  },
} satisfies List;
