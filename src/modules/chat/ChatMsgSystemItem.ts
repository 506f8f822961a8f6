import type { ChatLine } from '@/cache/chat/ChatLine';
import { channelPicture } from '@/cache/chat/ChatMgr';
import { RichText, ref } from '@/engine';
import { ChatItem } from './ChatItem';
import { ChatMsgBase } from './ChatMsgBase';

/** Between what the game tells and the next line. */
const GAP = 8;

/** Message of the game, behind the sign of its channel. */
export class ChatMsgSystemItem extends ChatMsgBase {
  private _msgText = ref(RichText, 'msgText');
  private _item = ref(ChatItem, 'msgText');

  override setData(line: ChatLine): void {
    super.setData(line);
    this._item.initData(line.playerName, line.content, this);
    this._msgText.text = `${channelPicture(line.msg_type)} ${line.show_content}`;
    this.node.height = this._msgText.node.height + GAP;
  }

  override showMsgTxt(isShown: boolean): void {
    this._msgText.node.active = isShown;
  }
}
