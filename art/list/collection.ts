import type { List } from '../paint/List';

/** The hall in which a general's looks hang. */
export default {
  pictures: { 'ui/scenes/collection': ['hall', 'scroll', 'hem', 'furled'] },
  clips: ['effect/ui/collected_general/QT200_{1,2}'],
} satisfies List;
