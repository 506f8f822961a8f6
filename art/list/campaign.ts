import type { List } from '../paint/List';

/** What stands on the maps of chapters, and the button to their other mode. The tables name the lands. */
export default {
  pictures: {
    'ui/scenes/campaign': [
      'flag/{theirs,ours}',
      'tablet/{plain,marked}',
      'mode/{normal,hard}',
      'mode/{normal,hard}Pressed',
    ],
    'images/modules/campaign': [
      'npc_taken',
      'elite_{camp,fort}_{taken,waiting}',
      'front',
      'front_taken',
    ],
    'ui/scenes/boards': ['pinFoot', 'pinGlow', 'groundRing'],
  },
  clips: ['effect/ui/copy_arrow'],
} satisfies List;
