import type { List } from '../paint/List';

/** The hall of the tower's generals. */
export default { pictures: { 'ui/scenes/tower_hall': ['hall'] } } satisfies List;
