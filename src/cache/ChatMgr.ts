import { ChatMsgType } from '@/core/enum/ChatEnum';
import { KeepAlive } from './KeepAlive';
import { Model } from './Model';

/** A line of the chat. */
export interface ChatLine {
  s_content: string;
  msg_type: ChatMsgType;
  time: number;
}

/** What has been said in all channels. */
export class ChatMgr extends Model {
  readonly lines: ChatLine[] = [];

  constructor() {
    super('ChatMgr');
  }

  /** Adds a line of the client's own; without a channel it is a line of the system. */
  appendMsg({ s_content, msg_type = ChatMsgType.CHAT_SYSTEM }: Partial<ChatLine>): void {
    if (s_content) {
      this.lines.push({ s_content, msg_type, time: KeepAlive.instance.serverUTCTime });
    }
  }
}
