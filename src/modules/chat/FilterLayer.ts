import { Account } from '@/cache/account/Account';
import { View } from '@/core/common/View';
import { Node, refs, Toggle } from '@/engine';
import { StringUtil } from '@/utils/StringUtil';
import { channelOf } from './showByWorld';

/** Lets the player hide channels, and invitations of some kinds, from everything that he reads. */
export class FilterLayer extends View {
  _groups = refs(Node);

  override onEnable(): void {
    StringUtil.convertLanguage(this.node, false);
  }

  override start(): void {
    for (const toggle of this._togList) {
      toggle.setSilently(!this._hidden.includes(channelOf(toggle.node)));
    }
  }

  /** The tap has already turned the switch. */
  filterMenuClick(_toggle: Toggle, channel: string): void {
    const hidden = this._hidden;
    const place = hidden.indexOf(Number(channel));
    if (place < 0) {
      hidden.push(Number(channel));
    } else {
      hidden.splice(place, 1);
    }
  }

  private get _togList(): Toggle[] {
    return this._groups.flatMap((group) => group.getComponentsInChildren(Toggle));
  }

  private get _hidden(): number[] {
    return Account.get().role.chatMgr.disabledChatTypes;
  }
}
