import type { ChatLine } from '@/cache/chat/ChatLine';
import { ChatItemType } from '@/core/enum/ChatEnum';
import { Component, type PointerInput } from '@/engine';
import { followLink } from './followLink';

/** A line of the chat on the screen. It is used again for other lines: `setData` draws everything anew. */
export abstract class ChatMsgBase extends Component {
  /** The kind of line that it was made for. */
  msgType = ChatItemType.SYSTEM;
  protected _line: ChatLine | null = null;

  /** Afterwards the node is as high as the line. */
  setData(line: ChatLine): void {
    this._line = line;
  }

  abstract showMsgTxt(isShown: boolean): void;

  /** Does what a tapped link promises. */
  chatItemClick(param: string | undefined, _event: PointerInput): void {
    if (this._line) {
      followLink(this._line, param);
    }
  }
}
