/*
 * Shows one applicant in a row and sends the decision on him. Filling the row also stores the
 * applicant's ids, which both buttons later use for the same request. The row changes nothing
 * itself when the answer comes.
 */
import { Account } from '@/cache/account/Account';
import { nameWithServer } from '@/cache/new_world/nameWithServer';
import { ask } from '@/core/common/ask';
import { UIItem } from '@/core/common/UIItem';
import { Label, Node, ref } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import type { NationalWarLegionApplicant } from '@/network/protocol/ProtocolNewWorldLegion';
import { inShort } from '@/utils/inShort';
import { warn } from '@/utils/warn';

/** Row of an applicant. */
export class LegionApplyItem extends UIItem {
  private _name = ref(Label, 'lb_name');
  private _level = ref(Label, 'lb_lvl');
  private _power = ref(Label, 'lb_fight');
  private _agreeBtn = ref(Node, 'btn_agree');
  private _refuseBtn = ref(Node, 'btn_refuse');

  private _applyId = 0;
  private _applyServerId = '';

  initData(applicant: NationalWarLegionApplicant): void {
    const { acc_id, server_id, server_name, name, level, power } = applicant;
    const { isLeader } = Account.get().role.legion;
    // A decision needs the account id together with the server id, so both are kept from the same
    // applicant.
    this._applyId = acc_id;
    this._applyServerId = server_id;
    this._name.text = nameWithServer(server_name, name);
    this._level.text = level;
    this._power.text = inShort(power);
    // Members without the command see the row but neither button.
    this._agreeBtn.active = isLeader;
    this._refuseBtn.active = isLeader;
  }

  onAgree(): void {
    this._decide(1);
  }

  onRefuse(): void {
    this._decide(0);
  }

  /**
   * Sends 1 to agree and 0 to refuse. While a war is opening, only a warning appears and no
   * request goes out.
   */
  private _decide(is_confirm: number): void {
    if (Account.get().role.newWorld.isWarOpening) {
      warn('new.world.create.legion.tips');
      return;
    }
    const { _applyId: acc_id, _applyServerId: server_id } = this;
    // Both buttons are passed as locks, since either one decides on the same applicant.
    ask(
      Protocol.C_2_S_NEWWORLD_APPROVE_JOIN_LEGION,
      { acc_id, is_confirm, server_id },
      Protocol.S_2_C_NEWWORLD_APPROVE_JOIN_LEGION,
      { locks: [this._agreeBtn, this._refuseBtn] },
    );
  }
}
