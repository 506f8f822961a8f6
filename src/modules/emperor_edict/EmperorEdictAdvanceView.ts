/*
 * Presents the offer of the passport activity and hands a purchase over to the payment code. init
 * fills the price, the button and the rewards; without an offer the text and the list stay empty.
 * The button is hidden when the event about the purchase arrives, not when it is tapped.
 */
import { Account } from '@/cache/account/Account';
import { UIView } from '@/core/common/UIView';
import { PAY_ACTIVITY_TYPE } from '@/core/enum/ActivityEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { addCopy, Label, Node, prefabRef, ref } from '@/engine';
import { EdictReward } from './EdictReward';

/** Offer of the higher rank for money, with its best rewards. */
export class EmperorEdictAdvanceView extends UIView {
  _rewardItem = prefabRef();

  private _costInfo = ref(Label, 'panel/lb_cost_info');
  private _btnBuy = ref(Node, 'panel/btn_buy');
  private _rewardList = ref(Node, 'panel/reward_list/view/content');

  override init(senior: number): void {
    const offer = Account.get().role.activity.getActivityInfo(ACTIVITY_TYPE.PASSPORT);
    this._costInfo.text = offer?.costmark ?? '';
    this._btnBuy.active = senior === 0;
    // Cleared first, so that another init does not add the rewards twice.
    this._rewardList.destroyChildren();
    // Rows with level 0 or without a level hold the showcase; those of real levels are left out.
    const showcase = offer?.limitLevel?.filter(({ level }) => !level) ?? [];
    for (const [costType = 0, tag = 0, num = 0] of showcase.flatMap(
      (row) => row.specialRewards ?? [],
    )) {
      addCopy(this._rewardList, this._rewardItem, EdictReward).show({ costType, tag, num });
    }
  }

  override start(): void {
    super.start();
    this.on(EventEnum.EMPEROR_EDICT_ADVANCE_BUY_STATUS, this._onBought);
  }

  onBuy(): void {
    Account.get().role.pay.goToPay(PAY_ACTIVITY_TYPE.PAY_PASSPORT);
  }

  private _onBought(): void {
    this._btnBuy.active = false;
  }
}
