import { iconWords } from '../icon';
import type { List } from '../paint/List';

/** The golden signs of buttons and menus: every word that has one. */
export default { pictures: { 'ui/sign': iconWords } } satisfies List;
