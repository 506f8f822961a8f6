/*
 * Asks the server for the account's roles when it starts, shows a row for each, and sends the
 * player's choice back. The rows are built anew from `_roles` after each list and each accepted
 * change of the default, so `_roles` and `_currentRole` hold the state and the rows only mirror
 * it. Entering the game closes the view, while a change of the default leaves it open.
 */
import { Account } from '@/cache/account/Account';
import { UIView } from '@/core/common/UIView';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { addCopy, Layout, prefabRef, ref } from '@/engine';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { AccountInfo } from '@/network/protocol/ProtocolAccount';
import { warn } from '@/utils/warn';
import { ChooseAccountRoleView } from './ChooseAccountRoleView';
import { leaveToStart } from './loginScreens';
import { centreRows, type RoleChooser } from './RoleRowView';

const DEFAULT = 1;

/** Lets the player choose among his roles on a server that he has entered. */
export class ChooseAccountView extends UIView implements RoleChooser<AccountInfo> {
  _preRoleRow = prefabRef();

  private _ndRoleBody = ref(Layout, 'container/body/view/content');

  private _roles: readonly AccountInfo[] = [];
  private _currentRole: AccountInfo | null = null;
  /** The role that the server has been asked to make the default one. */
  private _nextDefault: AccountInfo | null = null;

  override start(): void {
    super.start();
    // Both listeners are in place before the request goes out, so the answer finds them.
    this.hear(Protocol.S_2_C_ACCOUNT_MULTI_INFO, this._onRoles);
    this.hear(Protocol.S_2_C_UPDATE_DEFAULT_ACCOUNT, this._onDefault);
    Connection.get().send(Protocol.C_2_S_LOAD_MULTI_ACCOUNT);
  }

  set currentRole(role: AccountInfo) {
    this._currentRole = role;
  }

  /** The loading screen below waits for the server's answer. */
  onEntry(): void {
    if (this._currentRole) {
      const { name } = this._currentRole;
      Account.get().lastLoginRoleName = name;
      Connection.get().send(Protocol.C_2_S_ENTER_GAME, { name });
      this.disposeSelf();
    }
  }

  onSetDefault(): void {
    if (this._currentRole) {
      // Kept until the answer comes, because the answer is read for its result only and the player
      // may select another row meanwhile.
      this._nextDefault = this._currentRole;
      const { name } = this._currentRole;
      Connection.get().send(Protocol.C_2_S_UPDATE_DEFAULT_ACCOUNT, { name });
    }
  }

  onBack(): void {
    leaveToStart();
  }

  private _onRoles({ count, account_info }: Answers['S_2_C_ACCOUNT_MULTI_INFO']): void {
    // Entries beyond `count` are dropped: a count of 2 with five entries gives two rows.
    this._roles = account_info.slice(0, count);
    // The default role is preselected, else the first one; an empty list gives null, and then the
    // buttons for entry and default do nothing.
    this._currentRole =
      this._roles.find((role) => role.is_default === DEFAULT) ?? this._roles[0] ?? null;
    this._showRoles();
  }

  private _onDefault({ ret }: Answers['S_2_C_UPDATE_DEFAULT_ACCOUNT']): void {
    if (ret !== ServerRetEnum.SUCCESS) {
      warn('choose.role.refused');
      return;
    }
    for (const role of this._roles) {
      // Compares objects, not names, so `_nextDefault` has to be an element of `_roles`. The old
      // default is cleared in the same pass.
      role.is_default = role === this._nextDefault ? DEFAULT : 0;
    }
    this._showRoles();
  }

  private _showRoles(): void {
    const { node } = this._ndRoleBody;
    node.destroyChildren();
    for (const role of this._roles) {
      const view = addCopy(node, this._preRoleRow, ChooseAccountRoleView);
      view.init(role, this);
      view.selected = role === this._currentRole;
    }
    centreRows(this._ndRoleBody);
  }
}
