/*
 * Lists one view per lesson beside the hall and its scrolls.
 */
import type { List } from '../paint/List';

/**
 * Has no braces of its own; the pattern adds them.
 */
const LESSONS = 'read,sword,flag,go,bow,sand,stars,staff,drum,qin,pot,spade';

/** Pictures of the lessons at school. */
export default {
  pictures: {
    'ui/scenes/lesson': [`view/{${LESSONS}}`, 'scroll/{resting,chosen}', 'hall'],
    'images/ChildTrain': ['xl0{25,30,34,37}'],
  },
} satisfies List;
