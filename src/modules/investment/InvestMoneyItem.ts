/*
 * Shows one investment as a row: init fills in its texts, price, state and reward icons, and onBuy
 * passes a tap on to the callback that init received last.
 */
import type { InvestmentInfo } from '@/cache/activity/ActivityInfos';
import { UIItem } from '@/core/common/UIItem';
import { addCopy, Label, Node, Picture, ref } from '@/engine';
import { RewardIcon, rewardIcon } from '@/modules/activity/com/RewardIcon';
import { parseRewards } from '@/modules/activity/com/rewardTexts';
import { OfferState } from '@/theme';
import { getText } from '@/utils/getText';

/** A house of trade that the player can put gold into, and what it brings him each day. */
export class InvestMoneyItem extends UIItem {
  private _offer = ref(OfferState, '.');
  private _sign = ref(Picture, 'goods/sign');
  private _name = ref(Label, 'goods/name');
  private _days = ref(Label, 'goods/days');
  private _rewards = ref(Node, 'goods/rewards');
  private _price = ref(Label);

  /**
   * Does nothing until init has run, so an early tap has no effect.
   */
  private _buy: () => void = () => {};

  override init(
    { name, sign, price, days, rewards }: InvestmentInfo,
    isBought: boolean,
    buy: () => void,
  ): void {
    this._buy = buy;
    this._sign.path = `ui/sign/${sign}`;
    this._name.text = name;
    this._days.text = getText('invest.days', days);
    this._price.text = String(price);
    this._offer.state = isBought ? 'got' : 'waiting';
    // A row is filled again whenever the list is redrawn; without this the icons of the former
    // filling would pile up.
    this._rewards.destroyChildren();
    // parseRewards takes one string, so the list is joined with commas first.
    for (const reward of parseRewards(rewards.join())) {
      addCopy(this._rewards, rewardIcon, RewardIcon).show(reward);
    }
  }

  onBuy(): void {
    this._buy();
  }
}
