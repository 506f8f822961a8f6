import type { List } from '../paint/List';

/** The trials tower, its stairs, and the air round them from the ground up to heaven. */
export default {
  pictures: {
    'ui/scenes/tower': [
      'pagoda',
      'stairs',
      'mist',
      'air/{petal,leaf,rain,snow,spark,star}',
      'beaten/{36,56}',
    ],
    'images/tower': ['{ta,st}00{1,2,3,4,5,6,7,8}', 'ui_a_140_{1,2,3,4,5,6,7}'],
  },
  clips: ['effect/ui/tower_{hero_walk,select_npc,fighting,npc_die}'],
} satisfies List;
