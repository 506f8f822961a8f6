import { Account } from '@/cache/account/Account';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { RichText, refs } from '@/engine';

/** Number of lines with room. */
const ROOM = 3;

/** The latest of the chat in a corner of the screen. A touch opens the chat. */
export class ShowNewChatUI extends UIView {
  /** The newest line first. */
  _messages = refs(RichText);

  private _isStale = true;

  override start(): void {
    super.start();
    this.on(EventEnum.ON_CHAT_MESSAGE, () => {
      this._isStale = true;
    });
    this.node.on('touch-start', this._openChat, this);
  }

  /** Several lines that come at once are written once, and none while the open chat covers them. */
  override update(seconds: number): void {
    super.update(seconds);
    if (this._isStale && !UIManager.instance.getView(ViewModule.CHAT_VIEW)) {
      this._isStale = false;
      this._loadNewChatMessage();
    }
  }

  private _loadNewChatMessage(): void {
    const { chatMgr } = Account.get().role;
    let used = 0;
    for (const [index, message] of this._messages.entries()) {
      const line = used < ROOM ? chatMgr.chatMessageList.at(-1 - index) : undefined;
      message.node.active = line !== undefined;
      message.text = line ? chatMgr.formatMsg(line) : '';
      used += message.lineCount;
    }
  }

  private _openChat(): void {
    const chat = UIManager.instance.getView(ViewModule.CHAT_VIEW);
    if (chat) {
      chat.ShowUiEff();
    } else {
      UIManager.instance.open(ViewModule.CHAT_VIEW);
    }
  }
}
