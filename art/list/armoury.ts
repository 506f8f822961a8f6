import type { List } from '../paint/List';

/** The rooms of battle flags and of weapons for single combat. */
export default {
  pictures: { 'ui/scenes/armoury': ['{flags,duel,rail}'] },
} satisfies List;
