/*
 * Presents one multiple of the login reward: its title, its price or VIP level, and an icon for
 * each reward. The button's colour follows the price alone, while the state also depends on the
 * player's VIP level.
 */
import { Account } from '@/cache/account/Account';
import { UIItem } from '@/core/common/UIItem';
import { REWARD_DIALOG_TYPE } from '@/core/enum/TypeEnum';
import { instantiate, Label, Node, ref } from '@/engine';
import { RewardIcon, rewardIcon } from '@/modules/activity/com/RewardIcon';
import type { RewardData } from '@/static_data/RewardData';
import type { VipLimitData } from '@/static_data/VipLimitData';
import { KitButton, OfferState } from '@/theme';
import { getText } from '@/utils/getText';
import { describeDialogReward } from './describeDialogReward';

/** More icons than these get smaller. */
const IN_ROW = 4.6;

/** Multiple of today's reward with its price. */
export class LoginRateItem extends UIItem {
  private _offer = ref(OfferState, '.');
  private _title = ref(Label, 'title');
  private _draw = ref(KitButton, 'btnDraw');
  private _price = ref(Label, 'price');
  private _goods = ref(Node, 'goods');

  /** Shows a multiple of the reward; one without a price is lit. */
  show({ rate, vipCost, vipLv }: VipLimitData, rewards: readonly RewardData[]): void {
    // A price of 0 is not enough for the ready state; the VIP level must be reached as well.
    this._offer.state = vipCost === 0 && Account.get().role.vipLevel >= vipLv ? 'ready' : 'waiting';
    this._draw.colour = vipCost ? 'red' : 'gold';
    this._title.text = getText('login.reward.rate', rate);
    const price = vipCost ? getText('login.reward.price', vipCost) : getText('login.reward.free');
    // A VIP level of 0 asks for nothing and is left out of the text.
    this._price.text = vipLv ? `${price} VIP${vipLv}` : price;
    for (const reward of rewards) {
      const icon = instantiate(rewardIcon);
      this._goods.addChild(icon);
      icon
        .getComponent(RewardIcon)
        ?.show(describeDialogReward(reward, REWARD_DIALOG_TYPE.LOGIN, rate));
    }
    // Four icons keep their full size, as 4.6 / 4 is above 1; five shrink to 0.92.
    this._goods.scale = Math.min(1, IN_ROW / rewards.length);
  }
}
