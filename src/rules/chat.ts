import { ChatMsgType } from '@/core/enum/ChatEnum';

/** From these levels of the main city on a player is heard in a channel; in all others at once. */
export const SPEAKING_LEVELS: Partial<Record<number, number>> = {
  [ChatMsgType.CHAT_ALL]: 40,
  [ChatMsgType.CHAT_COUNTRY]: 20,
};
