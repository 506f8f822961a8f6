import type { List } from '../paint/List';

/** The flags in the ranking of the eight troops. */
export default { pictures: { 'ui/scenes/eight_troops': ['flag/{shu,wu,wei}'] } } satisfies List;
