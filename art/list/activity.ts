import type { List } from '../paint/List';

/** The places of the activities, what lies before their hosts, and the rows that carry their offers. */
export default {
  pictures: {
    'ui/scenes/activity': [
      'place/{lanterns,treasure,tower,muster,market,harbour,insight}',
      'gifts/{feast,fortune,honour,few}',
    ],
    'ui/scenes/offers': [
      'row{Waiting,Ready,Got,Light}',
      'lantern{Lit,Out}',
      '{columns,sideBoard,entryChosen,entryResting,cellLight}',
    ],
  },
} satisfies List;
