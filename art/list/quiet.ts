import type { List } from '../paint/List';

/** What stands in place of an empty list. */
export default { pictures: { 'ui/scenes/quiet': ['lake'] } } satisfies List;
