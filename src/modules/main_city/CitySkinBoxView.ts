/*
 * Supplies what ChestBoxView leaves open for looks of the city: the reward kind, the picture
 * folder, the ownership check and the request. A confirmed choice leaves through useChest, and the
 * answer reaches the inherited onUsed, which shows the reward and closes the dialog.
 */
import { Account } from '@/cache/account/Account';
import { VexaPath } from '@/config/VexaPath';
import { ask } from '@/core/common/ask';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { ChestBoxView } from './ChestBoxView';

/** Lets the player choose a look for his main city from a chest. */
export class CitySkinBoxView extends ChestBoxView {
  protected override readonly lookKind = REWARD_GOODS_TYPE.CITYFACADE;
  protected override readonly iconRoot = VexaPath.IMAGES_UI;

  override onLoad(): void {
    super.onLoad();
    this.hear(Protocol.S_2_C_CITY_SKIN_CHEST_USE, this.onUsed);
  }

  protected override isOwned(skin: number): boolean {
    return Account.get().role.cityShape.hasSkin(skin);
  }

  /**
   * The index is the position in the chest's rewards; onUsed looks the reward up by the index in
   * the answer.
   */
  protected override useChest(ep_db_id: number, index: number): void {
    ask(
      Protocol.C_2_S_CITY_SKIN_CHEST_USE,
      { ep_db_id, index },
      Protocol.S_2_C_CITY_SKIN_CHEST_USE,
    );
  }
}
