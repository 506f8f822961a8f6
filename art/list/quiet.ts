import type { List } from '../paint/List';

/** Picture for empty lists. */
export default { pictures: { 'ui/scenes/quiet': ['lake'] } } satisfies List;
