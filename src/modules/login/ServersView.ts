/*
 * Loads the servers, makes the tabs and shows the servers of the chosen tab in one of two lists.
 * Tabs and rows report back through onGroupChoose and onServerChoose. A picked server goes to the
 * start screen if init was given one; otherwise the player changes to it, on one platform after a
 * look at his roles there, on the others after a plain question. The ids of the last servers must
 * be stored before the tabs are made, because showing the first tab already reads them.
 */
import { Account } from '@/cache/account/Account';
import { SuperScrollView } from '@/core/common/SuperScrollView';
import { UIView } from '@/core/common/UIView';
import { ChannelEnum } from '@/core/enum/ChannelEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { addCopy, prefabRef, ref } from '@/engine';
import type { AccountRole, ServerEntry } from '@/login/channels/ChannelTypes';
import { Login } from '@/login/Login';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { getText } from '@/utils/getText';
import { MessageBox } from '@/utils/MessageBox';
import { warn } from '@/utils/warn';
import { askWeb } from './askWeb';
import type { MainView } from './MainView';
import { ServerCommonUseView } from './ServerCommonUseView';
import { ServerGroupView } from './ServerGroupView';
import type { ServerItemView } from './ServerItemView';
import { ServerListView } from './ServerListView';
import { hasOneLoginName, loadServerRoles, takeLoginName } from './serverRoles';

/** Milliseconds between two changes of the tab: a list needs time to be made. */
const GROUP_GAP = 500;

/** The list of all servers, in tabs. The start screen gets the pick back; during play it changes the server. */
export class ServersView extends UIView {
  _preServerGroup = prefabRef();

  private _serverGroup = ref(SuperScrollView, 'container/server_group');
  private _serverList = ref(ServerListView, 'container/server_list');
  private _commonUseServerList = ref(ServerCommonUseView, 'container/common_use_server');

  /** The start screen; nobody during play. */
  private _from: MainView | null = null;
  private _currentServerGroup: ServerGroupView | null = null;
  /** Ids of the servers that the account has entered, the last one first. */
  private _lastServers: readonly (string | number)[] = [];
  /**
   * The end of the pause after a change, not the time of the change itself: a change at 1000
   * stores 1500, and a tap at 1499 is refused.
   */
  private _lastCheckTime = 0;

  override init(from: MainView | null = null): void {
    this._from = from;
  }

  override async start(): Promise<void> {
    super.start();
    const { server } = Account.get();
    const list = await askWeb(this, server.getServers(server.platform));
    this._lastServers = list?.last_servers ?? [];
    // Without an answer, or with an empty one, no tabs are made.
    if (list?.servers?.length) {
      this._showGroups();
    }
  }

  onGroupChoose(group: ServerGroupView): boolean {
    const now = DateTimeUtil.getNowTime();
    if (now < this._lastCheckTime) {
      warn('click.too.fast');
      return false;
    }
    this._lastCheckTime = now + GROUP_GAP;
    this._currentServerGroup = group;
    this._changeServers();
    return true;
  }

  async onServerChoose(row: ServerItemView): Promise<void> {
    const { server } = row;
    if (!server) {
      return;
    }
    // The start screen comes before any question of platform: it only gets the pick, and no server
    // is left or entered from here.
    if (this._from) {
      await this._handBack(row, server, this._from);
    } else if (Account.get().server.platform === ChannelEnum.VEXA) {
      await this._changeServerAndRole(server);
    } else {
      this._askToChange(server);
    }
  }

  private _showGroups(): void {
    this._serverGroup.releaseAllItem();
    for (const group of Account.get().server._groups.values()) {
      // An empty group gets no tab, since _changeServers would leave the former list standing for
      // it.
      if (group.list.length > 0) {
        addCopy(this._serverGroup.content, this._preServerGroup, ServerGroupView).init(this, group);
      }
    }
    const first = this._serverGroup.content?.children[0]?.getComponent(ServerGroupView);
    if (first) {
      // The mark is set here because onGroupChoose changes only the list; after a tap, the tab's
      // own onTap sets the marks.
      first.selected = true;
      this.onGroupChoose(first);
    }
  }

  private _changeServers(): void {
    // As long as no tab has been chosen, the defaults give an empty list and nothing changes.
    const { servers = [], isCommonUse = false } = this._currentServerGroup ?? {};
    if (servers.length === 0) {
      return;
    }
    this._serverList.node.active = !isCommonUse;
    this._commonUseServerList.node.active = isCommonUse;
    if (isCommonUse) {
      const ids = servers.map(({ id }) => String(id));
      // The order of the last servers decides, not that of the group: with 7 and 3 entered last
      // and a group of 9 and 3, the result is 3. Ids may be numbers or strings, so they are
      // compared as text.
      const last = this._lastServers.map(String).find((id) => ids.includes(id));
      this._commonUseServerList.init(servers, last, this);
    } else {
      this._serverList.init(servers, this);
    }
  }

  private async _handBack(row: ServerItemView, server: ServerEntry, from: MainView): Promise<void> {
    // With a single login name there is no need to load the roles, so the pick goes back at once.
    if (hasOneLoginName()) {
      from.onServerChoose(row);
      this.disposeSelf();
      return;
    }
    const roles = await askWeb(this, loadServerRoles(server));
    if (!roles) {
      return;
    }
    from.onServerChoose(row, roles);
    // With several roles this window is not closed here, and the choice opens over it.
    if (roles.length > 1) {
      chooseRole(roles, null);
    } else {
      this.disposeSelf();
    }
  }

  /** Accounts of the maker may have several roles on a server, each with a login name of its own. */
  private async _changeServerAndRole(server: ServerEntry): Promise<void> {
    const roles = await askWeb(this, loadServerRoles(server));
    // An empty array passes this test, so a server without a role can still be entered; only a
    // missing answer ends the change.
    if (!roles) {
      return;
    }
    this.disposeSelf();
    if (roles.length > 1) {
      chooseRole(roles, () => enter(server));
    } else {
      // takeLoginName waits for the confirmation, so a change that is called off does not run it.
      this._askToChange(server, () => takeLoginName(server, roles));
    }
  }

  private _askToChange(server: ServerEntry, onConfirm?: () => void): void {
    MessageBox.Show(getText('server.choose.error.text2', server.name), '', () => {
      onConfirm?.();
      // The new server is entered in the callback of leaveServer and not on the next line, so that
      // the old one is left first.
      Login.instance.leaveServer(() => enter(server));
    });
  }
}

function chooseRole(roles: readonly AccountRole[], cb: (() => void) | null): void {
  UIManager.instance.open(ViewModule.CHOOSE_ROLE_FOR_VEXA_VIEW, { roles, cb });
}

function enter(server: ServerEntry): void {
  UIManager.instance.hideAll();
  Account.get().server.entryServer(server);
}
