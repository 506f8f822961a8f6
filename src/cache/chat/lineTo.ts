import { ChatShowType } from '@/core/enum/ChatEnum';

/** A line in a channel of the chat, as the server takes it. Only a private one has a receiver. */
export const lineTo = (
  msg_type: number,
  content: string,
  type = ChatShowType.TEXT,
  contactPlayerName = '',
) => ({ msg_type, server_id: '', contactPlayerName, contentTypeNum: 1, type, content });
