/*
 * Draws one server as a row and answers a touch on it. A list fills the row through setData and a
 * single row is filled through init, but both end in the same code. The parent view receives the
 * row itself and reads the server back from it.
 */
import { Account } from '@/cache/account/Account';
import { SuperListItem } from '@/core/common/SuperListItem';
import { ServerNewEnum, ServerStateEnum } from '@/core/enum/ServerEnum';
import { Button, Label, Node, ref } from '@/engine';
import type { ServerEntry } from '@/login/channels/ChannelTypes';
import { toInt32 } from '@/login/serverGroups';
import { getText } from '@/utils/getText';
import { MessageBox, MessageBoxOption } from '@/utils/MessageBox';
import type { ServersView } from './ServersView';

/** Data of a row in the server list. */
export interface ServerRow {
  parent: ServersView;
  server: ServerEntry;
}

/** Server in the list. */
export class ServerItemView extends SuperListItem {
  private _name = ref(Label, 'name');
  private _level = ref(Label, 'level');
  private _new = ref(Node, 'new');
  private _button = ref(Button, '.');

  private _parent: ServersView | null = null;
  private _server: ServerEntry | null = null;

  get server(): ServerEntry | null {
    return this._server;
  }

  override onLoad(): void {
    super.onLoad();
    // The node hears the touch, since a disabled button would not show why it is off.
    this.node.on('touch-end', this._onTouch, this);
  }

  override setData({ parent, server }: ServerRow): void {
    this.init(parent, server);
  }

  override init(parent: ServersView, server: ServerEntry): void {
    this._parent = parent;
    this._server = server;
    const level = toInt32(server.role_level);
    this._name.text = server.name;
    if (level > 0) {
      this._level.text = getText('server.choose.text7', level);
    }
    this._new.active = toInt32(server.is_new) === ServerNewEnum.NEW;
    // This governs the button alone. The node still hears the touch, so _onTouch has to test the
    // state again.
    this._button.interactable = !this._isClosed;
  }

  /**
   * Worked out at each call instead of being stored, so a row that is given another server follows
   * without further care.
   */
  private get _isClosed(): boolean {
    return toInt32(this._server?.state) === ServerStateEnum.MAINTAIN;
  }

  private _onTouch(): void {
    if (this._isClosed) {
      const notice = new MessageBoxOption(getText('server.choose.error.text1'));
      // There is nothing to decide here, so the notice has no cancel button.
      notice.noCancel = true;
      MessageBox.Show(notice);
      // It may have opened by the next look at the list.
      Account.get().server.clearServers();
    } else if (this._server) {
      // A row that has not been given a parent ignores the touch.
      this._parent?.onServerChoose(this);
    }
  }
}
