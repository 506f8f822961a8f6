/*
 * Fits the general chest window to portraits: it sets the kind of goods, tells which portraits the
 * player has, and sends the choice with the request for such chests.
 */
import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { ChestBoxView } from '../main_city/ChestBoxView';

/** Lets the player choose a portrait from a chest. */
export class MasterAvatarBoxView extends ChestBoxView {
  protected override readonly lookKind = REWARD_GOODS_TYPE.MAJESTY_HEAD;

  override onLoad(): void {
    super.onLoad();
    this.hear(Protocol.S_2_C_MASTER_CHEST_USE, this.onUsed);
  }

  /**
   * A portrait counts as owned whether it was bought or came from a chest, so both lists are
   * searched, by ident alone.
   */
  protected override isOwned(avatar: number): boolean {
    const { masterBuyAvatarList, masterBoxAvatarList } = Account.get().role.master;
    return [...masterBuyAvatarList, ...masterBoxAvatarList].some(({ ident }) => ident === avatar);
  }

  protected override useChest(ep_db_id: number, index: number): void {
    ask(Protocol.C_2_S_MASTER_CHEST_USE, { ep_db_id, index }, Protocol.S_2_C_MASTER_CHEST_USE);
  }
}
