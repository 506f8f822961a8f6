/*
 * Fills the toggles for boost and sale, and stores them separately: the boost goes out in a
 * request at once, the sale into the settings that the base class sends afterwards.
 */
import { Account } from '@/cache/account/Account';
import { WORKSHOP_SEL_TYPE } from '@/core/enum/TypeEnum';
import { ref, Toggle } from '@/engine';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';
import { AssistantSetBase } from './AssistantSetBase';

const { CRIT_NONE, CRIT_ONE, CRIT_THREE } = WORKSHOP_SEL_TYPE;

/** Settings for the workshop: boost, and sale of the goods. */
export class AssistantSetSpin extends AssistantSetBase {
  private _autoSell = ref(Toggle, 'panel/toggleAutoSell');
  private _oneGold = ref(Toggle, 'panel/layout/toggleOneGold');
  private _threeGold = ref(Toggle, 'panel/layout/toggleThreeGold');

  /** Goods are to be sold unless the player says otherwise each time. */
  override onLoad(): void {
    super.onLoad();
    const { workShopCritType } = Account.get().role.assistant;
    this._autoSell.setSilently(true);
    this._oneGold.setSilently(workShopCritType === CRIT_ONE);
    this._threeGold.setSilently(workShopCritType === CRIT_THREE);
  }

  protected override _store(): void {
    const ofThree = this._threeGold.isChecked ? CRIT_THREE : CRIT_NONE;
    // One value stands for both toggles. CRIT_ONE wins if both are checked, and with neither it is
    // CRIT_NONE.
    const type = this._oneGold.isChecked ? CRIT_ONE : ofThree;
    // The request carries the wanted type itself, so it needs no comparison with the present one.
    Connection.get().send(Protocol.C_2_S_WORKSHOP_SELECT_CRIT, { type });
    this._data.s0 = this._autoSell.isChecked;
  }
}
