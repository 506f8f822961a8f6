import type { List } from '../paint/List';

/** The pages that tell of the new world. */
export default {
  pictures: { 'ui/scenes/new_world_help': ['{realm,march,siege,fields,glory}'] },
} satisfies List;
