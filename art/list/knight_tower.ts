import type { List } from '../paint/List';

/** The tower over the clouds, who guards it, and who rides against him. */
export default {
  pictures: {
    'ui/scenes/knight_tower': ['land', 'land/body', 'blow'],
    'images/modules/knight_tower': ['bz6022_ui02', 'bz6024_ui02'],
  },
  clips: [
    'effect/knight_tower/{ld_mojiang_2,ld_yaolong_2}',
    'images/modules/knight_tower/ld_blue',
    'effect/ui/ld_csz',
  ],
} satisfies List;
