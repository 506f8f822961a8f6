/*
 * Offers a list of chat channels and sends the chosen item there. `ininData` has to come before a
 * choice, since it sets what `_send` reads; `showTalk` then places the list beside its button.
 * `onChannel` passes the sending to ChannelShow as a callback, and ChannelShow is also given the
 * chat lines that arrive.
 */
import { placeBeside } from '@/core/common/tipsPlace';
import { UIItem } from '@/core/common/UIItem';
import { SHOW_TYPE } from '@/core/enum/ChatEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { boxContains, type Node, type PointerInput } from '@/engine';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';
import { ChannelShow } from '../chat/ChannelShow';

/** The channels in which the player can show what he owns, beside the button that offers it. */
export class ShareView extends UIItem {
  /**
   * What this id refers to depends on `_type`: a piece of equipment, a general or a confidant.
   */
  private _id = 0;
  private _type = SHOW_TYPE.EQUIPMENT;
  private _show = new ChannelShow();

  ininData(id: number, type: SHOW_TYPE): void {
    this._id = id;
    this._type = type;
  }

  showTalk(button: Node): void {
    this.node.active = true;
    placeBeside(this.node, button);
  }

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.ROOT_TOUCH_START, this._rootTouchStart);
    this.on(EventEnum.ON_CHAT_MESSAGE, (line) => this._show.onLine(line));
  }

  /** The channel is a `ChatMsgType`. */
  onChannel(_event: PointerInput, channel: string): void {
    this._show.start(Number(channel), () => this._send(Number(channel)));
    this.node.active = false;
  }

  private _rootTouchStart({ location }: PointerInput): void {
    // A touch inside the box must leave the list open, or it would vanish under the finger before
    // a channel is chosen.
    if (!boxContains(this.node.worldBox, location)) {
      this.node.active = false;
    }
  }

  private _send(type1: number): void {
    const id = this._id;
    const connection = Connection.get();
    // Each kind has its own message and its own name for the id. Other kinds send nothing.
    switch (this._type) {
      case SHOW_TYPE.EQUIPMENT:
        connection.send(Protocol.C_2_S_SHOW_EQUIPMENT, { type1, itemId: id });
        break;
      case SHOW_TYPE.GENERAL:
        connection.send(Protocol.C_2_S_SHOW_GENERAL, { type1, generalId: id });
        break;
      case SHOW_TYPE.CONFIDANT:
        connection.send(Protocol.C_2_S_SHOW_BOSOM_FRIEND, { type1, bosom_friend_id: id });
    }
  }
}
