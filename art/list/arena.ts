import type { List } from '../paint/List';

/** The stage before full stands, where rivals wait on their plinths. */
export default {
  pictures: { 'ui/scenes/arena': ['{land,nobody,ring}', 'plinth/{52,74,96}'] },
  clips: ['effect/ui/QT_002', 'effect/ui/tournament/QT221'],
  like: { 'effect/ui/{QT_002,tournament/QT221}': 'effect/ui/QT267' },
} satisfies List;
