import { Account } from '@/cache/account/Account';
import type { ChatData } from '@/cache/chat/ChatData';
import type { Node } from '@/engine';
import { getText } from '@/utils/getText';
import { ChatMsgSpoken } from './ChatMsgSpoken';
import { SPEECH } from './Speech';

/** Chat line of the player himself, on the right. */
export class ChatMsgMyItem extends ChatMsgSpoken {
  /** A private line bears the name of him to whom it was said. */
  protected override _nameOf(speaker: ChatData): string {
    const { playerName } = speaker;
    const isHis = playerName === Account.get().role.accName;
    return isHis ? super._nameOf(speaker) : getText('chat.said.to', playerName);
  }

  protected override _nameWith(sign: string, name: string): string {
    return `${name} ${sign}`;
  }

  protected override _placeHeadline(name: Node, title: Node, time: Node): void {
    title.x = name.x - name.width - SPEECH.TITLE_GAP;
    time.x = title.width > 0 ? title.x - title.width - SPEECH.TITLE_GAP : title.x;
  }
}
