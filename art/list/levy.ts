import type { List } from '../paint/List';

/** The land in autumn, when taxes come in. */
export default {
  pictures: { 'ui/scenes/levy': ['land', 'cart/{sacks,chest}'] },
  clips: ['effect/ui/collection'],
} satisfies List;
