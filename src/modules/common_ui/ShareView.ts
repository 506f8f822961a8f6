import { Account } from '@/cache/account/Account';
import type { ChatLine } from '@/cache/chat/ChatLine';
import { placeBeside } from '@/core/common/tipsPlace';
import { UIItem } from '@/core/common/UIItem';
import { SHOW_TYPE } from '@/core/enum/ChatEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { boxContains, type Node, type PointerInput } from '@/engine';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';
import { inform } from '@/utils/inform';
import { warn } from '@/utils/warn';
import { silenceIn } from '../chat/speak';

/** The channels in which the player can show what he owns, beside the button that offers it. */
export class ShareView extends UIItem {
  private _id = 0;
  private _type = SHOW_TYPE.EQUIPMENT;
  /** The channel in which the thing is to appear. */
  private _awaited: number | null = null;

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
    this.on(EventEnum.ON_CHAT_MESSAGE, this._onChatMessage);
  }

  /** The channel is a `ChatMsgType`. */
  onChannel(_event: PointerInput, channel: string): void {
    const fault = silenceIn(Number(channel));
    if (fault) {
      warn(fault);
    } else {
      this._awaited = Number(channel);
      this._send(this._awaited);
    }
    this.node.active = false;
  }

  private _rootTouchStart({ location }: PointerInput): void {
    if (!boxContains(this.node.worldBox, location)) {
      this.node.active = false;
    }
  }

  private _onChatMessage(line: ChatLine | undefined): void {
    const isHis = line?.playerName === Account.get().role.accName;
    if (isHis && line.msg_type === this._awaited) {
      this._awaited = null;
      inform('chat.shown');
    }
  }

  private _send(type1: number): void {
    const id = this._id;
    const connection = Connection.get();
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
