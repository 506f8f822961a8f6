/*
 * Shows the gifts of the discount shop in pages and keeps their counts up to date. `_show` builds
 * the data from the activity's rows and asks the server; the pages are built when the list of
 * sales comes in. Later messages change the shared MarketItemData first and then emit an event, on
 * which the MarketItem concerned redraws itself. The items report touches by events as well, and
 * the panel answers with a tip that lists the contents.
 */
import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import type { EventPayloads } from '@/cache/EventPayloads';
import { pop } from '@/core/common/pop';
import { EventEnum } from '@/core/enum/EventEnum';
import { ACTIVITY_TYPE, MARKET_UPDATE_TYPE } from '@/core/enum/TypeEnum';
import {
  addCopy,
  instantiate,
  Label,
  Layout,
  Node,
  PageView,
  prefabRef,
  ref,
  withCommas,
} from '@/engine';
import { ColorfulPanel } from '@/modules/colorful_activity/ColorfulPanel';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { getCostInfo, getCostInfoNew } from '@/static_data/costInfo';
import { congratulate } from '@/utils/congratulate';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { MarketItem } from './MarketItem';
import { MarketItemData } from './MarketItemData';

const EACH_PAGE_NUM = 6;
/** Additional seconds for a page turned by an arrow. */
const ARROW_DELAY = 0.2;
/** The tip stays above this height, and its words so far from its edge. */
const TIP_FLOOR = -340;
/**
 * Measured from the left edge of the tip.
 */
const TIP_MARGIN = 10;

/** The discount shop: gifts for gold, as long as there are some. */
export class MarketPanel extends ColorfulPanel {
  _itemNode = prefabRef();
  _pageItem = prefabRef();
  _lbItem = prefabRef();

  private _pageview = ref(PageView, 'pageview');
  private _pageNum = ref(Label, 'pageNum');
  private _btnLeft = ref(Node, 'btnLeft');
  private _btnRight = ref(Node, 'btnRight');
  private _rewardsLayout = ref(Layout, 'rewardsLayout');

  private _infoData: readonly MarketItemData[] = [];

  override onLoad(): void {
    super.onLoad();
    this._btnLeft.on('click', () => this._onClickBtn(-1));
    this._btnRight.on('click', () => this._onClickBtn(1));
    this._pageview.node.on('scroll-ended', this._showPageNum, this);
    this.hear(Protocol.S_2_C_DISCOUNT_SHOP_INFO, this._s2cDiscountShopInfo);
    this.hear(Protocol.S_2_C_DISCOUNT_SHOP_GIFT_BUY_NUM, this._s2cDiscountShopGiftBuyNum);
    this.hear(Protocol.S_2_C_DISCOUNT_SHOP_GIFT_BUY, this._s2cDiscountShopGiftBuy);
    this.hear(
      Protocol.S_2_C_DISCOUNT_SHOP_GIFT_BUY_TOTAL_NUM,
      this._s2cDiscountShopGiftBuyTotalNum,
    );
    this.on(EventEnum.RELOGIN_SUCCESS, this._onRelogin);
    this.on(EventEnum.MARKET_SHOW_REWARDS_STATRT_EVENT, this._showRewards);
    // Lifting the finger and losing the touch both just hide the tip.
    this.on(EventEnum.MARKET_SHOW_REWARDS_END_EVENT, this._hideRewards);
    this.on(EventEnum.MARKET_SHOW_REWARDS_CANCEL_EVENT, this._hideRewards);
  }

  /** The pages follow once the server has told what is left. */
  protected override _show(): void {
    // `ident` is the index in the whole offer, counted before rows without a price drop out. With
    // no price in row 1, the gifts are 0, 2, 3 and so on. The server names gifts by this index, so
    // numbering the remaining ones anew would buy the wrong gift.
    const rows = Account.get().role.activity.getActivityInfo(ACTIVITY_TYPE.REBATE_SHOP) ?? [];
    this._infoData = rows.flatMap((row, ident) =>
      row.price ? new MarketItemData(ident, row) : [],
    );
    this._hideRewards();
    this.watch(Protocol.C_2_S_DISCOUNT_SHOP_INFO);
  }

  private _onRelogin(): void {
    // The new data starts with full counts, and the request in `_show` brings the real ones. A
    // panel that is not running is left alone.
    if (this.isRunning) {
      this._show();
    }
  }

  /**
   * Searched for at each use, since `_updatePageView` replaces all items and a kept list would go
   * stale.
   */
  private get _items(): MarketItem[] {
    return this._pageview.node.getComponentsInChildren(MarketItem);
  }

  // The pages

  private _updatePageView(): void {
    // Remembered before the pages go. Scrolling back in 0 seconds keeps the player on the same
    // page when a list of sales rebuilds them.
    const current = this._pageview.pageIndex;
    this._pageview.removeAllPages();
    // Thirteen gifts make pages of 6, 6 and 1; without gifts there is no page at all.
    for (let start = 0; start < this._infoData.length; start += EACH_PAGE_NUM) {
      const page = instantiate(this._pageItem);
      this._pageview.addPage(page);
      for (const data of this._infoData.slice(start, start + EACH_PAGE_NUM)) {
        addCopy(page, this._itemNode, MarketItem).initData(data);
      }
    }
    this._pageview.scrollToPage(current, 0);
    this._showPageNum();
  }

  private _showPageNum(): void {
    const { pageIndex, pages } = this._pageview;
    // The index counts from 0. Without pages the text is 1/0.
    this._pageNum.text = `${pageIndex + 1}/${pages.length}`;
  }

  private _onClickBtn(step: number): void {
    const { pageIndex, pages, turnSeconds } = this._pageview;
    // Stays within the first and last page. Without pages the upper bound is -1, and the outer
    // `max` brings the target back to 0, so the arrows do nothing.
    const target = Math.max(0, Math.min(pages.length - 1, pageIndex + step));
    if (target !== pageIndex) {
      this._pageview.scrollToPage(target, turnSeconds + ARROW_DELAY);
      this._showPageNum();
    }
  }

  // Contents of a gift

  private _showRewards({
    item_data,
    pos,
  }: EventPayloads[EventEnum.MARKET_SHOW_REWARDS_STATRT_EVENT]): void {
    const { node: tip } = this._rewardsLayout;
    const names = item_data.rewards.map(
      ({ type, id, num }) => `${getCostInfo(type, id).name} x ${withCommas(num)}`,
    );
    // The tip is used again for every gift; without this the lines of the last one would remain.
    tip.destroyChildren();
    for (const text of [getText('discountshop.text23'), ...names]) {
      const node = instantiate(this._lbItem);
      // Positions count from the middle of the tip: at a width of 200, a line begins at 10 - 100 =
      // -90.
      node.x = TIP_MARGIN - tip.width / 2;
      tip.addChild(node);
      const label = node.getComponent(Label);
      if (label) {
        label.text = text;
      }
    }
    tip.active = true;
    // Laid out at once, because the position below depends on the height with the new lines in it.
    this._rewardsLayout.updateLayout();
    const { x, y } = this.node.toLocal(pos);
    // The taller the tip, the higher it must stay: at a height of 120, `y` is at least -340 + 120
    // = -220.
    tip.setPosition(x, Math.max(y, TIP_FLOOR + tip.height));
  }

  private _hideRewards(): void {
    this._rewardsLayout.node.active = false;
  }

  // Messages of the server

  private _s2cDiscountShopInfo({ gift }: Answers['S_2_C_DISCOUNT_SHOP_INFO']): void {
    // What this player has bought. The items redraw one by one through the event, and the pages
    // stay.
    for (const { id, buyNum } of gift) {
      this._setBought(id, buyNum);
    }
  }

  private _s2cDiscountShopGiftBuyNum({ gift }: Answers['S_2_C_DISCOUNT_SHOP_GIFT_BUY_NUM']): void {
    // What all players have bought. No event is needed, as the rebuilt pages read the new counts.
    for (const { id, buyNum } of gift) {
      this._setSold(id, buyNum);
    }
    this._updatePageView();
  }

  private _s2cDiscountShopGiftBuy({
    index,
    buyNum,
  }: Answers['S_2_C_DISCOUNT_SHOP_GIFT_BUY']): void {
    inform('discountshop.text08');
    // A gift that is not in the list brings no line for its contents, only the general message.
    const gift = this._infoData.find(({ ident }) => ident === index);
    for (const { type, id, num } of gift?.rewards ?? []) {
      congratulate(`${getCostInfoNew(type, id, num).name}*${num}`);
    }
    // The count goes first, so the item already shows the new rest when it pops.
    this._setBought(index, buyNum);
    const bought = this._items.find(({ ident }) => ident === index);
    if (bought) {
      pop(bought.node);
    }
  }

  private _s2cDiscountShopGiftBuyTotalNum({
    index,
    buyTotalNum,
  }: Answers['S_2_C_DISCOUNT_SHOP_GIFT_BUY_TOTAL_NUM']): void {
    this._setSold(index, buyTotalNum);
    const type = MARKET_UPDATE_TYPE.TOTAL_TYPE;
    // `_setSold` emits nothing itself, because the full list rebuilds the pages; a single sale has
    // to tell its item here.
    EventCenter.instance.emit(EventEnum.MARKET_BUY_REFESH_EVENT, { type, index });
  }

  private _setBought(index: number, buyNum: number): void {
    const data = this._infoData.find(({ ident }) => ident === index);
    // Without a limit there is no rest to work out. With a limit of 3 and 3 bought, 0 is left and
    // the gift is sold out. The event goes out in either case.
    if (data && data.limitNum > 0) {
      data.leftLimitNum = data.limitNum - buyNum;
    }
    const type = MARKET_UPDATE_TYPE.MY_LIMIT_TYPE;
    EventCenter.instance.emit(EventEnum.MARKET_BUY_REFESH_EVENT, { type, index });
  }

  private _setSold(index: number, buyNum: number): void {
    const data = this._infoData.find(({ ident }) => ident === index);
    if (data) {
      // For a gift without a common limit this falls below 0, for example 0 - 7 = -7. That does
      // not make it sold out, since `isSoldOut` and the item's text look first whether `count` is
      // above 0.
      data.leftCount = data.count - buyNum;
    }
  }
}
