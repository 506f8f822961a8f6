import type { List } from '../paint/List';

/** The mountain of the raids, and the fire at which a team finds together. */
export default {
  pictures: {
    'ui/scenes/raid_hall': ['mountain', 'fire', 'mat', 'table', 'camp/{enemy,ours,king}'],
  },
} satisfies List;
