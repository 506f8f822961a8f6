import type { List } from '../paint/List';

/** The places of the activities, what lies before their hosts, and the rows that carry their offers. */
export default {
  pictures: {
    'ui/scenes/activity': [
      'place/{lanterns,treasure,tower,muster,market,harbour,insight}',
      'place/{vault,street,fair,orchard,summit,granary,grove}',
      'gifts/{feast,fortune,honour,few}',
      'meal/{box,lid,handle}',
    ],
    'ui/scenes/offers': [
      'row{Waiting,Ready,Got,Light}',
      'lantern{Lit,Out}',
      '{columns,sideBoard,entryChosen,entryResting,cellLight}',
    ],
  },
} satisfies List;
