import type { List } from '../paint/List';

/** The tournament: matches that are found, and what lights up meanwhile. */
export default {
  clips: ['effect/ui/tournament/QT_001_{1,2,3}', 'effect/ui/tournament/QT182_{3,4,5,6}'],
} satisfies List;
