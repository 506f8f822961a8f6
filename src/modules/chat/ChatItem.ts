/*
 * Connects taps in a chat line's text with what they open. `initData` hands over the line's
 * player, content and parent; a tapped link then goes to the parent first and the tip second,
 * while a tapped name asks the server for that player's card, which opens once the answer arrives.
 */
import { CommonTips, TIPS_POS_TYPE, TIPS_TRIGGER_MODE } from '@/core/common/CommonTips';
import { UIItem } from '@/core/common/UIItem';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import type { PointerInput } from '@/engine';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { ChatMsgBase } from './ChatMsgBase';
import { tipOf } from './tipOf';

/** Hears taps on the links of the text beside it, for the line that it belongs to. */
export class ChatItem extends UIItem {
  private _playerName = '';
  private _content = '';
  private _parent: ChatMsgBase | null = null;
  private _tips: CommonTips | null = null;
  /** Whose card has been asked for. */
  private _wanted = '';

  override onLoad(): void {
    const tips = this.node.addComponent(CommonTips);
    tips.triggerMode = TIPS_TRIGGER_MODE.MANUAL;
    tips.posType = TIPS_POS_TYPE.LEFT_INSIDE;
    tips.permanentPos = { x: -25, y: 0 };
    // Both functions read `_content` when called, so a line used again shows the tip of its latest
    // content.
    tips.pfbFun = () => tipOf(this._content)?.path ?? null;
    tips.paramFun = () => tipOf(this._content)?.params ?? [];
    this._tips = tips;
  }

  initData(playerName: string, content: string, parent: ChatMsgBase): void {
    this._playerName = playerName;
    this._content = content;
    this._parent = parent;
  }

  _chatItemClick(event: PointerInput, param?: string): void {
    this._parent?.chatItemClick(param, event);
    this._tips?.show();
  }

  _playerClick(): void {
    this._tips?.hide();
    this._wanted = this._playerName;
    this.hear(Protocol.S_2_C_FOLLOWER_INFO, this._onCard);
    Connection.get().send(Protocol.C_2_S_FOLLOWER_INFO, { player_name: this._playerName });
  }

  /**
   * After taps on A and then B, only B's card opens; clearing the name keeps a repeated answer
   * from opening it again.
   */
  private _onCard(card: Answers['S_2_C_FOLLOWER_INFO']): void {
    if (card.player_name === this._wanted) {
      this._wanted = '';
      UIManager.instance.open(ViewModule.PREVIEW_ROLE_VIEW, card);
    }
  }
}
