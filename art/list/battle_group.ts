import type { List } from '../paint/List';

/** Pictures of team fights. */
export default {
  pictures: {
    'ui/scenes/battle_group': [
      'land',
      '{flag,fallen}/{left,right}',
      'plate/{left,right}/{116,172}',
    ],
  },
  clips: ['effect/battle_group/tztx00{1,2,3}'],
} satisfies List;
