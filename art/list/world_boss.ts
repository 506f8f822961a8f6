import type { List } from '../paint/List';

/** Pictures of the world bosses, the blows at them, and their wounds. */
export default {
  pictures: {
    'ui/scenes/boss': ['land', 'dust'],
    'ui/scenes/wound': ['bandage', 'plaster', 'tear', 'bruise', 'star', 'flag'],
  },
  clips: [
    'anim/module/world_boss/{chiyou,xingtian,jiuying,crest}',
    'anim/module/world_boss/boss_{stand,atk1,atk2}',
    'anim/module/world_boss/soldier_{stand,run,atk,hit}',
  ],
} satisfies List;
