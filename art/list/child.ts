import type { List } from '../paint/List';

/** The school of the player's children. */
export default {
  // How those look who do not know yet whom they will resemble: a boy, and a girl.
  pictures: { 'images/General': ['SJ003', 'SJ004'] },
} satisfies List;
