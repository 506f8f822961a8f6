import { Account } from '@/cache/account/Account';
import { UIView } from '@/core/common/UIView';
import { Label, ref } from '@/engine';
import { outOf } from '@/utils/outOf';

/** What the quarters for forces of other countries are, and how many are taken. */
export class CommandPosHelpPopView extends UIView {
  private _taken = ref(Label, 'container/taken');

  override init(): void {
    const { leftUnclokPos, allUnclokPos } = Account.get().role.command;
    this._taken.text = outOf(leftUnclokPos, allUnclokPos);
  }
}
