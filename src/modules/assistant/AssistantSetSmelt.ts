/*
 * Fills three toggles and stores them in two ways. The boosts come from the assistant's state and
 * are changed by requests of their own, while the sale goes into the settings, which the base
 * class sends after _store.
 */
import { Account } from '@/cache/account/Account';
import { ASSISTANT_SET_STATE } from '@/core/enum/TypeEnum';
import { ref, Toggle } from '@/engine';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';
import { AssistantSetBase } from './AssistantSetBase';

/** Settings for smelting: boosts, and sale of the result. */
export class AssistantSetSmelt extends AssistantSetBase {
  private _autoSell = ref(Toggle, 'panel/layout/toggleAutoSell');
  private _threeGold = ref(Toggle, 'panel/layout/toggleThreeGold');
  private _fiveGold = ref(Toggle, 'panel/layout/toggleFiveGold');

  override onLoad(): void {
    super.onLoad();
    const { smeltSelCrit, smeltSelGold } = Account.get().role.assistant;
    this._autoSell.setSilently(Boolean(this._data.s0));
    this._threeGold.setSilently(smeltSelCrit);
    this._fiveGold.setSilently(smeltSelGold);
  }

  /** The boosts belong to the smelting house, which switches them over at each request. */
  protected override _store(): void {
    const { smeltSelCrit, smeltSelGold } = Account.get().role.assistant;
    // The request names no target state, so it goes out only on a difference. With the boost on
    // and the toggle checked nothing is sent; a request would turn it off.
    if (this._threeGold.isChecked !== smeltSelCrit) {
      Connection.get().send(Protocol.C_2_S_SMELT_SELECT_CRIT);
    }
    if (this._fiveGold.isChecked !== smeltSelGold) {
      Connection.get().send(Protocol.C_2_S_SMELT_SELECT_GOLD);
    }
    const { OPEN, CLOSE } = ASSISTANT_SET_STATE;
    // onLoad reads this back through Boolean, which relies on CLOSE being falsy.
    this._data.s0 = this._autoSell.isChecked ? OPEN : CLOSE;
  }
}
