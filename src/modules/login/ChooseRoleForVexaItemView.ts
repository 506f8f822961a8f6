import type { AccountRole } from '@/login/channels/ChannelTypes';
import { type RoleChooser, RoleRowView } from './RoleRowView';

/** The first role of a list is the default one. */
export interface ListedRole extends AccountRole {
  is_default: boolean;
}

/** A role as the channel's web service lists it. */
export class ChooseRoleForVexaItemView extends RoleRowView<ListedRole> {
  override init(role: ListedRole, parent: RoleChooser<ListedRole>): void {
    super.init(role, parent);
    this._show(role.role_name, role.country_id, role.is_default);
    this._showValue('level', 'choose.role.text1', role.level);
    this._showValue('vip', 'choose.role.text4', role.vip);
  }
}
