import type { List } from '../paint/List';

/** Pictures of the challenge cups. */
export default {
  pictures: { 'ui/scenes/cup': ['standard/{shu,wu,wei,nobody}', 'chosen'] },
} satisfies List;
