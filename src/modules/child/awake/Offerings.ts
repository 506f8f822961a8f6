/*
 * Shows how many of six goods the player holds, as stored in the account's role. The labels are
 * filled at load and again when the resource message arrives. News about the awakening does not
 * touch the labels directly: it leads to a request, and the answer to that brings the new amounts.
 */
import { Account } from '@/cache/account/Account';
import { countGoods } from '@/core/common/countGoods';
import { Listening } from '@/core/common/Listening';
import { EventEnum } from '@/core/enum/EventEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Label, ref } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';

/** Amounts of the goods that an awakening costs. */
export class Offerings extends Listening {
  private _bun = ref(Label, 'layout_bun/num');
  private _meat = ref(Label, 'layout_meat/num');
  private _wine = ref(Label, 'layout_wine/num');
  private _pearl = ref(Label, 'layout_pearl/num');
  private _jade = ref(Label, 'layout_jade/num');
  private _censer = ref(Label, 'layout_censer/num');

  override onLoad(): void {
    // Fills the labels from what the account already holds, before a message has come.
    this._updateCostNum();
    this.hear(Protocol.S_2_C_LOAD_REWARD_GENERAL_RESOURCE_INFO, this._updateCostNum);
    // The server sends the remaining amounts only on request.
    this.on(EventEnum.CHILD_AWAKE_INFO, () => this.watch(Protocol.C_2_S_LOAD_REWARD_RESOURCE_INFO));
  }

  private _updateCostNum(): void {
    // The resources are looked up anew on each call, so it makes no difference whether a message
    // changes the object or replaces it.
    const { bunNum, meatNum, wineNum, pearl, jade, censer } = Account.get().role.rewardResource;
    countGoods(this._bun, Kind.BUN, bunNum);
    countGoods(this._meat, Kind.MEAT, meatNum);
    countGoods(this._wine, Kind.WINE, wineNum);
    countGoods(this._pearl, Kind.PEARL, pearl);
    countGoods(this._jade, Kind.JADE, jade);
    countGoods(this._censer, Kind.CENSER, censer);
  }
}
