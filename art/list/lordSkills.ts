import type { List } from '../paint/List';

/** Pictures of the lord's skills: a lord with three heads and six arms. */
export default { pictures: { 'ui/scenes/lord_skills': ['lord', 'ring'] } } satisfies List;
