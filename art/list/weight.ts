import type { List } from '../paint/List';

/** What shines when the player has raised or won something. */
export default {
  pictures: { 'ui/scenes/weight': ['burst', 'ring', 'glint', 'spot'] },
} satisfies List;
