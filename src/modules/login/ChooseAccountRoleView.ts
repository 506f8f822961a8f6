/*
 * Fills one row of the role list that ChooseAccountView builds: the name, country and default mark
 * first, then four values, each with its own text key.
 */
import type { AccountInfo } from '@/network/protocol/ProtocolAccount';
import { type RoleChooser, RoleRowView } from './RoleRowView';

/** A role as the game server lists it. */
export class ChooseAccountRoleView extends RoleRowView<AccountInfo> {
  override init(role: AccountInfo, parent: RoleChooser<AccountInfo>): void {
    super.init(role, parent);
    // The server sends the default mark as a number, and only 1 counts as set.
    this._show(role.name, role.country_id, role.is_default === 1);
    this._showValue('level', 'choose.role.text1', role.level);
    this._showValue('soul', 'choose.role.text2', role.soul);
    this._showValue('vip', 'choose.role.text4', role.vip_level);
    this._showValue('gold', 'choose.role.text5', role.gold);
  }
}
