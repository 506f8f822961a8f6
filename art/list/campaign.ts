import type { List } from '../paint/List';
import { textsOf } from '../paint/tables';

/**
 * Pictures on the maps of chapters, and the button to their other mode. The tables name the lands.
 */
export default {
  pictures: {
    'ui/scenes/campaign': ['flag/{theirs,ours}', 'mode/{normal,hard}', 'mode/{normal,hard}Pressed'],
    'ui/scenes/chapters': ['room', 'bare', 'painter', 'frame/{plain,marked}'],
    'ui/scenes/chapters/view': textsOf('Campaign', 'view'),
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
