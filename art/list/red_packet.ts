import type { List } from '../paint/List';

/** The night on which red packets fall, and what such a packet looks like. */
export default {
  pictures: { 'ui/scenes/red_packet': ['square', 'envelope/{shut,open}', 'seal'] },
} satisfies List;
