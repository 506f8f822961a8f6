import type { List } from '../paint/List';

/** The weaving hall, and what its productions bring. */
export default {
  pictures: { 'ui/scenes/work_shop': ['{hall,loom,shuttle,bolt}'] },
  clips: ['effect/ui/workshop_output_{3,5,8,10}'],
} satisfies List;
