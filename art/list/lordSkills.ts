import type { List } from '../paint/List';

/** Whoever rules alone needs three heads and six arms: the lord's skills. */
export default { pictures: { 'ui/scenes/lord_skills': ['lord', 'ring'] } } satisfies List;
