import type { List } from '../paint/List';

/** The drawer of the chat, its channels, and what people say. */
export default {
  pictures: { 'ui/scenes/chat': ['{drawer,handle,said,own}', 'channel{Chosen,Resting}'] },
} satisfies List;
