import type { List } from '../paint/List';

/** The hall in which a lord receives those who follow him. */
export default {
  pictures: { 'ui/scenes/underlings': ['{hall,mat,table}'] },
} satisfies List;
