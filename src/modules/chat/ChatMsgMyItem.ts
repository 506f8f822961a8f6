import type { Node } from '@/engine';
import { ChatMsgSpoken } from './ChatMsgSpoken';
import { SPEECH } from './Speech';

/** What the player himself says; it stands on the right. */
export class ChatMsgMyItem extends ChatMsgSpoken {
  protected override _nameWith(sign: string, name: string): string {
    return `${name} ${sign}`;
  }

  protected override _placeHeadline(name: Node, title: Node, time: Node): void {
    title.x = name.x - name.width - SPEECH.TITLE_GAP;
    time.x = title.width > 0 ? title.x - title.width - SPEECH.TITLE_GAP : title.x;
  }
}
