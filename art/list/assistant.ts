import type { List } from '../paint/List';

/** The office of the player's assistant. */
export default {
  pictures: { 'ui/scenes/assistant': ['office', 'table', 'secretary', 'tally', 'record'] },
} satisfies List;
