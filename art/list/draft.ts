import type { List } from '../paint/List';

/** Pictures of the draft of soldiers. */
export default { pictures: { 'ui/scenes/draft': ['camp'] } } satisfies List;
