import type { List } from '../paint/List';

/** The treasury, and what stands where its shelves are empty. */
export default {
  pictures: { 'ui/scenes/treasury': ['{room,plaque,board}', 'ornament/{vase,hoard,silk,tripod}'] },
} satisfies List;
