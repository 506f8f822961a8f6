import { isPlayer } from '@/cache/account/isPlayer';
import { KeepAlive } from '@/cache/connection/KeepAlive';
import { EventCenter } from '@/cache/EventCenter';
import { Model } from '@/cache/Model';
import {
  type ChatGroup,
  ChatItemType,
  ChatMsgType,
  type ChatShowType,
  PrivateMsgType,
} from '@/core/enum/ChatEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import type { Answer } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';
import { Protocol_S2C_ChatMsg } from '@/network/protocol/ProtocolChat';
import { StringUtil } from '@/utils/StringUtil';
import { ChatData } from './ChatData';
import { groupOf } from './ChatInvitation';
import type { ChatLine } from './ChatLine';
import { colored, nameMarkup } from './ChatMarkup';
import { reportMarkup } from './ChatReport';

/** Number of lines kept for each channel. */
const HISTORY = 500;
/** The picture of a channel is named by its number and this. */
const CHANNEL_PICTURE = 100;
const NAME_COLOR = '#ffe9a8';

/** Chat lines of all channels since the player entered the server, and the hidden channels. */
export class ChatMgr extends Model {
  /** The channels and the groups of invitations whose lines are not shown. */
  readonly disabledChatTypes: (ChatMsgType | ChatGroup)[] = [];
  /** The fields of the invitation that the player has tapped last. */
  chatStrs: readonly string[] = [];

  private readonly _chatMessageList: ChatLine[] = [];

  constructor() {
    super('ChatMgr');
    this.hear(Protocol.S_2_C_CHAT_MSG, this._onChatMsg);
  }

  /** The oldest first. */
  get chatMessageList(): readonly ChatLine[] {
    return this._chatMessageList;
  }

  /** The lines of a channel that are to be seen, the oldest first; `CHAT_ALL` takes in all channels. */
  getMsgByChannel(channel = ChatMsgType.CHAT_ALL): ChatLine[] {
    return this._chatMessageList.filter(
      (line) =>
        (channel === ChatMsgType.CHAT_ALL || line.msg_type === channel) && !this.isHidden(line),
    );
  }

  isHidden({ msg_type, group }: ChatLine): boolean {
    return [msg_type, group].some((type) => this.disabledChatTypes.includes(type));
  }

  /** Adds a line of the client's own, whose markup is ready; without a channel it is a line of the system. */
  appendMsg(record: Partial<ChatLine>): void {
    const { s_content, msg_type, s_msg_type } = record;
    if (!s_content) {
      return;
    }
    const line: ChatLine = Object.assign(record, {
      ...new Protocol_S2C_ChatMsg(),
      type: 0,
      group: groupOf(s_content),
      content: s_content,
      ...record,
      msg_type: msg_type ?? ChatMsgType.CHAT_SYSTEM,
      s_msg_type: s_msg_type ?? ChatMsgType.CHAT_SYSTEM,
      s_content,
      show_content: s_content,
      time: serverTime(),
    });
    this._add(line);
  }

  /** Whether the game tells something, the player speaks himself, or somebody else. */
  getItemType(line: ChatLine): ChatItemType {
    const { s_msg_type, playerNameLen, playerName, server_id, msg_type, playerType } = line;
    if (s_msg_type <= 0 || playerNameLen <= 0) {
      return ChatItemType.SYSTEM;
    }
    const isHis = isPlayer(playerName, server_id);
    const isToSomebody =
      msg_type === ChatMsgType.CHAT_PRIVATE && playerType === PrivateMsgType.YOU_SAY;
    return isHis || isToSomebody ? ChatItemType.MY_SELF : ChatItemType.OTHER;
  }

  /** A line in short: its channel, who speaks and what he says. */
  formatMsg(line: ChatLine): string {
    const isTold = this.getItemType(line) === ChatItemType.SYSTEM;
    const speaker = isTold ? '' : `${colored(nameMarkup(line.playerName), NAME_COLOR)}：`;
    return `${channelPicture(line.msg_type)} ${speaker}${line.show_content}`;
  }

  /** Markup that leads to the report of a fight; the text holds its fields, separated by commas. */
  _newGetReport(text: string, type: ChatShowType, textColor = '#1c0e09'): string {
    return reportMarkup(text, type, { name: '#099337', text: textColor });
  }

  /** The pattern is a regular expression. */
  _replaceAll(text: string, pattern: string, replacement: string): string {
    return text.replace(new RegExp(pattern, 'g'), replacement);
  }

  private _onChatMsg(answer: Answer<Protocol_S2C_ChatMsg>): void {
    const data = new ChatData();
    if (!data.initMsgData(answer)) {
      console.error('A line of the chat ends too early');
      return;
    }
    const { elementId, content, showContent, isReport: _, ...header } = data;
    const line: ChatLine = {
      ...header,
      type: 0,
      group: groupOf(content),
      s_msg_type: elementId,
      s_content: content,
      content,
      show_content: showContent,
      time: serverTime(),
    };
    this._add(line);
    EventCenter.instance.emit(EventEnum.ON_CHAT_MESSAGE, line);
  }

  private _add(line: ChatLine): void {
    const list = this._chatMessageList;
    list.push(line);
    const isOfChannel = ({ msg_type }: ChatLine) => msg_type === line.msg_type;
    if (list.filter(isOfChannel).length > HISTORY) {
      list.splice(list.findIndex(isOfChannel), 1);
    }
  }
}

/** The sign of a channel within a text. */
export function channelPicture(channel: ChatMsgType): string {
  return `<img src="${CHANNEL_PICTURE + channel}"/>`;
}

function serverTime(): string {
  return StringUtil.timeFormat(new Date(KeepAlive.instance.serverUTCTime * 1000));
}
