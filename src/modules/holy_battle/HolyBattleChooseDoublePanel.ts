/*
 * Offers the multiples of a guard as toggles and tells the owner which one is picked. The picked
 * index is kept in the role's holyBattle data and not in the panel, so it carries over from one
 * guard to the next. refresh() must have run before getChooseDouble() can return an option of the
 * guard. A touch on the dimmed choices only calls onOpen; the owner then decides about isOpen.
 */
import { Account } from '@/cache/account/Account';
import { UIItem } from '@/core/common/UIItem';
import { Label, Node, ref, refs, Toggle } from '@/engine';
import type { HolyBattleEnemyRow, HolyBattleMultiple } from '@/static_data/HolyBattleEnemyJson';
import { getText } from '@/utils/getText';

const DIM = 115;
/**
 * Stands in for an option that is missing. It is compared by identity, so a table row that also
 * holds two zeros would still be shown.
 */
const NONE: HolyBattleMultiple = { double: 0, price: 0 };

/** Choice of the rewards' multiple with its price. */
export class HolyBattleChooseDoublePanel extends UIItem {
  _toggles = refs(Toggle);
  _texts = refs(Label);
  _prices = refs(Label);
  /** Called after a touch on the dimmed choices. */
  onOpen = () => {};

  private _btnChooseDouble = ref(Node);
  private _lblDoubleDesc = ref(Label);
  private _choices = ref(Node);

  private _options: readonly HolyBattleMultiple[] = [];

  /** Dims the choices as long as he wants none. */
  set isOpen(isOpen: boolean) {
    this._btnChooseDouble.active = !isOpen;
    this._choices.opacity = isOpen ? 255 : DIM;
  }

  refresh({ Multiple }: HolyBattleEnemyRow): void {
    this._options = Multiple;
    this._toggles.forEach((toggle, index) => {
      const option = Multiple[index] ?? NONE;
      toggle.node.active = option !== NONE;
      this._texts[index].text = getText('holybattle.multiple', option.double);
      this._prices[index].text = option.price;
    });
    // The kept index may lie beyond the toggles, in which case none is set here.
    this._toggles[Account.get().role.holyBattle.rewardIdx]?.setSilently(true);
    this._describe();
  }

  getChooseDouble(): HolyBattleMultiple {
    // An index past the options of this guard gives NONE: index 2 with two options yields double 0
    // and price 0.
    return this._options[Account.get().role.holyBattle.rewardIdx] ?? NONE;
  }

  onClickOpen(): void {
    this.onOpen();
  }

  onClickToggle(toggle: Toggle): void {
    Account.get().role.holyBattle.rewardIdx = this._toggles.indexOf(toggle);
    this._describe();
  }

  private _describe(): void {
    this._lblDoubleDesc.text = getText('holybattle.stake', this.getChooseDouble().price);
  }
}
