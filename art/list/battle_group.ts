import type { List } from '../paint/List';

/** Where teams fight. */
export default {
  pictures: { 'ui/scenes/battle_group': ['land'] },
  clips: ['effect/battle_group/tztx00{1,2,3}'],
} satisfies List;
