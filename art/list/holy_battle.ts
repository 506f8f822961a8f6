import type { List } from '../paint/List';

/** The spirit way to the tomb, and the guards who have come to life on it. */
export default {
  pictures: {
    'images/HolyBattle': ['PNG8_0{1,2,3,4}', 'guard_{1,2,3,4,5}', 'ui_d_1044_{1,2,3,4,5}'],
    'ui/scenes/holy_battle': ['niche', 'beaten/{heap,flag}', 'crack/{1,2,3}', 'shard/{1,2,3}'],
  },
  clips: ['effect/ui/holy_battle/holybattle_enemy{1,2,3,4,5,_die}'],
} satisfies List;
