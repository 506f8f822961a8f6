import { ChatMsgType } from '@/core/enum/ChatEnum';

/** Levels of the main city from which a player can use a channel; the others are open to all. */
export const SPEAKING_LEVELS: Partial<Record<number, number>> = {
  [ChatMsgType.CHAT_ALL]: 40,
  [ChatMsgType.CHAT_COUNTRY]: 20,
};
