import type { List } from '../paint/List';

/** The stage on which generals take up their posts. */
export default {
  pictures: { 'ui/scenes/stage': ['{terrace,banner,light,furled,drum}', 'plinth/{free,held}'] },
} satisfies List;
