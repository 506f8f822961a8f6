/*
 * Shows the general on a post beside the one he turns back into, and asks the server to clear the
 * post once this is confirmed. The cell given to init supplies both sides and later the type and
 * pos of the request, so init must come before onConfirm.
 */
import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { UIView } from '@/core/common/UIView';
import { RichText, ref } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import type { ProtocolInheritGeneralCell } from '@/network/protocol/ProtocolGeneralAppoint';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { plainText } from '@/utils/plainText';
import { StagePerson } from './StagePerson';
import { nameOf } from './showPerson';

/** Lets a general leave his post, and shows what he will be again. */
export class GeneralAppointStageDownGeneralView extends UIView {
  private _left = ref(StagePerson, 'container/left');
  private _right = ref(StagePerson, 'container/right');
  private _tips = ref(RichText, 'container/tips');

  private _cell!: ProtocolInheritGeneralCell;

  override init(cell: ProtocolInheritGeneralCell): void {
    this._cell = cell;
    const { general_id, old_general_id, old_level } = cell;
    // The present level is looked up in the account, with 0 if he is not found there; the former
    // one comes with the cell.
    const level = Account.get().role.general.getGeneralById(general_id)?.level ?? 0;
    this._left.show(general_id, level);
    this._right.show(old_general_id, old_level);
    const former = StaticData.instance.general.getGeneralById(old_general_id);
    this._tips.text = getText('generalAppoint.down.tips', former ? plainText(nameOf(former)) : '');
  }

  onConfirm(): void {
    const { type, pos } = this._cell;
    ask(
      Protocol.C_2_S_GENERAL_EXTRA_APPOINTMENT_STAGE_DOWN,
      { type, pos },
      Protocol.S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_DOWN,
    );
    // Closes without waiting; the stage redraws the post when the answer arrives.
    this.disposeSelf();
  }
}
