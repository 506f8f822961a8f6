import type { List } from '../paint/List';

/** The storehouse, and the light round chests that can be opened. */
export default {
  pictures: { 'ui/scenes/store': ['{house,board}'] },
  clips: ['effect/ui/store/QT110'],
  like: { 'effect/ui/store/QT110': 'effect/ui/QT008' },
} satisfies List;
