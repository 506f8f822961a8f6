/*
 * Sets a spoken line out from left to right, as sign, name and title, and turns a tap on the head
 * into an event that carries the line shown at that moment.
 */
import { EventCenter } from '@/cache/EventCenter';
import { EventEnum } from '@/core/enum/EventEnum';
import { Node, ref } from '@/engine';
import { ChatMsgSpoken } from './ChatMsgSpoken';
import { SPEECH } from './Speech';

/** Chat line of another player. A tap on his head opens a private talk. */
export class ChatMsgOtherItem extends ChatMsgSpoken {
  private _headBg = ref(Node, 'headBg');

  override onLoad(): void {
    this._headBg.on('touch-end', this._onHead, this);
  }

  protected override _nameWith(sign: string, name: string): string {
    return `${sign} ${name}`;
  }

  /**
   * Needs the name's final width, so `setData` calls it after `_showName`.
   */
  protected override _placeHeadline(name: Node, title: Node): void {
    title.x = name.x + name.width + SPEECH.TITLE_GAP;
  }

  private _onHead(): void {
    if (this._line) {
      EventCenter.instance.emit(EventEnum.CHAT_PRIVATE, this._line);
    }
  }
}
