import type { List } from '../paint/List';

/** The lord's seals: the table that they stand on, and where he works on them. */
export default { pictures: { 'ui/scenes/seals': ['{table,study}'] } } satisfies List;
