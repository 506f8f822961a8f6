import type { List } from '../paint/List';

/** Pictures of the announcements in the city, and the lights of the gifts. */
export default {
  pictures: { 'ui/scenes/poster': ['{tavern,war,butler}'] },
  clips: ['effect/ui/vitality_get', 'effect/ui/activity/QT008_3'],
  like: { 'effect/ui/{vitality_get,activity/QT008_3}': 'effect/ui/QT008' },
} satisfies List;
