import type { ChatGroup, ChatMsgType, ChatShowType } from '@/core/enum/ChatEnum';
import type { Protocol_S2C_ChatMsg } from '@/network/protocol/ProtocolChat';

/** A line of the chat: the model, the event and what shows it share one record. */
export interface ChatLine extends Protocol_S2C_ChatMsg {
  msg_type: ChatMsgType;
  /** Kind of the line's content; 0 for the client's own lines. */
  s_msg_type: ChatShowType | ChatMsgType.CHAT_SYSTEM;
  /** The text as it arrived. */
  s_content: string;
  content: string;
  /** The markup that shows it. */
  show_content: string;
  /** When it came by the server's clock, "YYYY-MM-DD HH:mm:ss" without leading zeros. */
  time: string;
  type: number;
  /** Group that the line invites to. */
  group: ChatGroup;
}
