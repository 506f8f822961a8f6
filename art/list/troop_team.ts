import type { List } from '../paint/List';

/** The tent before the enemy's camp in which lords come together. */
export default {
  pictures: { 'ui/scenes/troop_team': ['{tent,fence}', 'rate/{0,1,2,3,4}'] },
} satisfies List;
