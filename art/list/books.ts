import type { List } from '../paint/List';

/** The hall in which technologies are studied and military books are read. */
export default { pictures: { 'ui/scenes/books': ['{study,slips,roll,place}'] } } satisfies List;
