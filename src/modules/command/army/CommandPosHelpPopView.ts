import { Account } from '@/cache/account/Account';
import { UIView } from '@/core/common/UIView';
import { Label, ref } from '@/engine';
import { outOf } from '@/utils/outOf';

/** Explanation of the quarters for forces of other countries, with the number of used ones. */
export class CommandPosHelpPopView extends UIView {
  private _taken = ref(Label, 'container/taken');

  override init(): void {
    const { leftUnclokPos, allUnclokPos } = Account.get().role.command;
    this._taken.text = outOf(leftUnclokPos, allUnclokPos);
  }
}
