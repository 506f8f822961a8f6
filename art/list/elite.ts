import type { List } from '../paint/List';

/** The strongholds of the elite chapters. */
export default { pictures: { 'images/modules/elite': ['{1,2,3,4,5,6}'] } } satisfies List;
