/*
 * Switches between two panels, one to bind a phone and one to change the password, and lifts the
 * window while text is typed on a phone. A caller may ask for a tab through init, but start
 * overrides that wish when the account's isMobile is set, and hides the other tab.
 */
import { Account } from '@/cache/account/Account';
import { UIView } from '@/core/common/UIView';
import { EditBox, host, Node, ref, Toggle } from '@/engine';

/** The tabs of the account window. */
export enum RoleAccountType {
  AccountUpgrade = 1,
  ChangePwd = 2,
}

/** Height of the window above a phone's keyboard. */
const RAISED = 150;

/** The account during play: binds it to a phone, or changes its password. */
export class RoleAttrAccountView extends UIView {
  private _toggleAccountUpgrade = ref(Toggle);
  private _toggleChangePwd = ref(Toggle);
  private _nodeAccountUpgrade = ref(Node);
  private _nodeChangePwd = ref(Node);
  private _container = ref(Node);

  private _accountType = RoleAccountType.AccountUpgrade;

  override init(accountType?: RoleAccountType): void {
    // Nothing given keeps the tab that was set before. The enum starts at 1, so no real choice is
    // falsy here.
    this._accountType = accountType || this._accountType;
  }

  override onLoad(): void {
    super.onLoad();
    for (const { node } of this.node.getComponentsInChildren(EditBox)) {
      node.on('editing-began', this.beginInput, this);
      node.on('editing-ended', this.endInput, this);
    }
  }

  override start(): void {
    super.start();
    const { isMobile } = Account.get();
    this._toggleAccountUpgrade.node.active = !isMobile;
    if (isMobile) {
      this._accountType = RoleAccountType.ChangePwd;
      // The only tab stands in the middle.
      this._toggleChangePwd.node.x =
        (this._toggleAccountUpgrade.node.x + this._toggleChangePwd.node.x) / 2;
    }
    const isUpgrade = this._accountType === RoleAccountType.AccountUpgrade;
    const chosen = isUpgrade ? this._toggleAccountUpgrade : this._toggleChangePwd;
    // Ticking the toggle is not relied on to show a panel; the direct call to onTab does that for
    // the first tab.
    chosen.setSilently(true);
    this.onTab(chosen);
  }

  onTab(tab: Toggle): void {
    this._nodeAccountUpgrade.active = tab === this._toggleAccountUpgrade;
    this._nodeChangePwd.active = tab === this._toggleChangePwd;
  }

  beginInput(): void {
    if (host.isPhone) {
      this._container.y = RAISED;
    }
  }

  endInput(): void {
    this._container.y = 0;
  }
}
