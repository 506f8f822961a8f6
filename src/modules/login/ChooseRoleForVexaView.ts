/*
 * Shows the roles handed to `init`, keeps track of the selected one, and on entry copies its login
 * data into the account before running the caller's callback. It sends nothing itself: going on to
 * the server is left to that callback. The first role is selected from the start, so the player
 * can enter without touching a row.
 */
import { Account } from '@/cache/account/Account';
import { UIView } from '@/core/common/UIView';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { addCopy, Layout, prefabRef, ref } from '@/engine';
import type { AccountRole } from '@/login/channels/ChannelTypes';
import { ChooseRoleForVexaItemView, type ListedRole } from './ChooseRoleForVexaItemView';
import { centreRows, type RoleChooser } from './RoleRowView';

interface RoleChoice {
  roles: readonly AccountRole[];
  /** Runs when a role is chosen. */
  cb: (() => void) | null;
}

/** Lets an account with several roles on a server choose one, before the server is entered. */
export class ChooseRoleForVexaView extends UIView implements RoleChooser<ListedRole> {
  _preRoleRow = prefabRef();

  private _ndRoleBody = ref(Layout, 'container/body/view/content');

  private _currentRole: ListedRole | null = null;
  private _callback: (() => void) | null = null;

  override init({ roles, cb }: RoleChoice): void {
    this._callback = cb;
    this._showRoles(roles);
  }

  override start(): void {
    super.start();
    centreRows(this._ndRoleBody);
  }

  set currentRole(role: ListedRole) {
    this._currentRole = role;
  }

  onEntry(): void {
    const role = this._currentRole;
    // Only an empty list leaves no role selected, and then the screen stays open.
    if (!role) {
      return;
    }
    const account = Account.get();
    account.username = role.user_name;
    account.loginname = role.login_name;
    account.serverId = role.server_id;
    UIManager.instance.hide(ViewModule.CHOOSE_ROLE_FOR_VEXA_VIEW);
    UIManager.instance.hide(ViewModule.SERVER_VIEW);
    // Runs last, so that the callback finds the account's names and server id already set.
    this._callback?.();
  }

  private _showRoles(roles: readonly AccountRole[]): void {
    const { node } = this._ndRoleBody;
    node.destroyChildren();
    for (const [index, role] of roles.entries()) {
      // A copy carries the extra mark, so the caller's role objects stay unchanged. Index 0 gets
      // true, all others false.
      const listed = { ...role, is_default: index === 0 };
      addCopy(node, this._preRoleRow, ChooseRoleForVexaItemView).init(listed, this);
      if (listed.is_default) {
        this._currentRole = listed;
      }
    }
  }
}
