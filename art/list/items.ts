import type { List } from '../paint/List';
import { textsOf } from '../paint/tables';

/** Things that lie in cells, beside those that tables name with their folder. */
export default { pictures: { 'images/Item': textsOf('Etched', 'icon') } } satisfies List;
