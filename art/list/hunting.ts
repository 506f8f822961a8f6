import type { List } from '../paint/List';

/** The hunting ground, the bow over which it is seen, and its animals. */
export default {
  pictures: {
    'ui/scenes/hunting': ['land', 'aim', 'dust', 'bow/{drawn,loose}', 'arrow', 'claws'],
  },
  clips: ['effect/ui/hunting/{rabbit,pheasant,deer,boar,wolf,bear,tiger,white_deer}'],
} satisfies List;
