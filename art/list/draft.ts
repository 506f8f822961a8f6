import type { List } from '../paint/List';

/** Where soldiers are drafted. */
export default { pictures: { 'ui/scenes/draft': ['camp'] } } satisfies List;
