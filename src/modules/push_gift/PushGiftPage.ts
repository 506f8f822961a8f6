/*
 * Shows one gift and keeps its state of sale up to date. `loadData` copies the record, fills the
 * strip of goods and then picks one of three states: sold out, expired or on sale with a
 * countdown. It can be called repeatedly on the same page, so it reuses items and ends the earlier
 * countdown first. Subclasses supply the entrance, and may act when the page waits or is turned
 * to.
 */
import { Account } from '@/cache/account/Account';
import { PushGiftData } from '@/cache/activity/PushGiftData';
import { KeepAlive } from '@/cache/connection/KeepAlive';
import { UIView } from '@/core/common/UIView';
import { PAY_ACTIVITY_TYPE } from '@/core/enum/ActivityEnum';
import {
  Button,
  instantiate,
  Label,
  Layout,
  Node,
  prefabRef,
  ref,
  ScrollView,
  withCommas,
} from '@/engine';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { getText } from '@/utils/getText';
import { PushGiftRewardItem } from './PushGiftRewardItem';

/** Gift for money with its goods, remaining time and price. */
export abstract class PushGiftPage extends UIView {
  _rewardItemPfb = prefabRef();
  _timeLb = ref(Label, 'mainNode/timeLb');

  protected _strip = ref(ScrollView, 'mainNode/rewardScroll');
  protected _btnBuy = ref(Button, 'mainNode/btnBuy');
  protected _discountLb = ref(Label, 'mainNode/discountLb');
  private _mainNode = ref(Node, 'mainNode');
  private _goods = ref(Layout, 'mainNode/rewardScroll/view/content');
  private _price = ref(Label, 'mainNode/btnBuy/label');

  /** The page's own copy: its window may change the record. */
  protected _giftData = new PushGiftData();

  override onLoad(): void {
    super.onLoad();
    this._btnBuy.node.on('click', this._onClickBtn, this);
  }

  get giftData(): PushGiftData {
    return this._giftData;
  }

  loadData(gift: PushGiftData): void {
    this._giftData = new PushGiftData();
    this._giftData.copyData(gift);
    this._showRewards(gift.rewards);
    this._discountLb.text = `${gift.discount}%`;
    this.unschedule(this._showLeftTime);
    // Being sold out goes before being expired: a gift bought 1 of 1 times gives that reason even
    // when its time is over.
    if (gift.hasBuyCount >= gift.buyCount) {
      this._showBuyLimit();
    } else if (this._leftTime < 0) {
      this._showTimeLimit();
    } else {
      // An earlier load may have disabled the button.
      this._btnBuy.interactable = true;
      this._price.text = getText('push.gift.text3') + withCommas(gift.price);
      // Fills the label at once; the timer then refreshes it each second.
      this._showLeftTime();
      this.schedule(this._showLeftTime, 1);
    }
  }

  show(isVisible: boolean): void {
    // Only the content is switched, so the page's own node keeps its place among the pages.
    // Showing it starts no entrance.
    this._mainNode.active = isVisible;
    if (!isVisible) {
      this.showEnterEff(false);
    }
  }

  /** Lets everything come in, or ends what still moves. */
  abstract showEnterEff(isPlaying: boolean): void;

  /** The page stands beside the first one, ready to be turned to. */
  waitBeside(): void {}

  /** The player has turned to the page. */
  welcome(): void {}

  private get _leftTime(): number {
    return this._giftData.time - KeepAlive.instance.serverUTCTime;
  }

  private _showRewards(rewards: readonly CostInfoData[]): void {
    const { node: content } = this._goods;
    for (const [index, reward] of rewards.entries()) {
      // Items from an earlier load are reused: going from five goods to three refills the first
      // three and hides the other two below.
      const item = content.children[index] ?? instantiate(this._rewardItemPfb);
      if (!item.parent) {
        content.addChild(item);
      }
      item.getComponent(PushGiftRewardItem)?.loadData(reward);
    }
    content.children.forEach((item, index) => {
      item.active = index < rewards.length;
    });
    this._layOut();
  }

  /** A few goods stand in the middle; more of them can be scrolled. */
  private _layOut(): void {
    // The width read next must already reflect the items just shown or hidden.
    this._goods.updateLayout();
    const { node: content } = this._goods;
    const fits = content.width <= this._strip.node.width;
    this._strip.enabled = !fits;
    if (fits) {
      content.x = 0;
    } else {
      this._strip.scrollToLeft();
    }
  }

  /**
   * Kept as a field so that `schedule` and `unschedule` get the same function, already bound to
   * the page.
   */
  private readonly _showLeftTime = (): void => {
    const left = this._leftTime;
    if (left < 0) {
      this._showTimeLimit();
      return;
    }
    this._timeLb.text = getText('push.gift.text1') + DateTimeUtil.downTime(left);
  };

  private _showTimeLimit(): void {
    this._showLimit('push.gift.text2');
  }

  private _showBuyLimit(): void {
    this._showLimit('dialog.investment.text3');
  }

  /** The gift can no longer be bought, and the button says why. */
  private _showLimit(reason: string): void {
    this.unschedule(this._showLeftTime);
    this._timeLb.text = '';
    this._price.text = getText(reason);
    this._btnBuy.interactable = false;
  }

  private _onClickBtn(): void {
    // The time is checked again at the tap, as the button's state is only refreshed by the timer.
    if (this._leftTime > 0) {
      Account.get().role.pay.goToPay(PAY_ACTIVITY_TYPE.PUSH_GIFT, this._giftData);
    }
  }
}
