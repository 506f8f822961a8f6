/*
 * Runs a window of gift pages from opening to closing. The cached gifts are copied into a list
 * whose index is also the page's index, and the pages are appended in that order, some of them by
 * timers. Turning shows the neighbours during the movement and hides all but the current page at
 * its end. News about gifts replaces records in place, so that no page moves under the player.
 */
import { Account } from '@/cache/account/Account';
import type { PushGiftData } from '@/cache/activity/PushGiftData';
import { UIView } from '@/core/common/UIView';
import { PUSH_GIFT_TYPE } from '@/core/enum/ActivityEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import {
  ease,
  instantiate,
  Node,
  PageView,
  type Point,
  prefabRef,
  ref,
  stopTweens,
  tween,
} from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { PushGiftPage } from './PushGiftPage';

/** Number of pages created at once; the others follow during the opening. */
const FIRST_PAGES = 2;
const SECONDS_BETWEEN_PAGES = 0.12;
const ENTRANCE_SECONDS = 1.5;
/** Additional seconds for a page turned by an arrow. */
const ARROW_DELAY = 0.2;

/** The gifts for money that the player's level has brought, a page each. */
export class PushGiftUI extends UIView {
  _infoViewPfb = prefabRef();

  protected _curGiftType = PUSH_GIFT_TYPE.LEVEL;

  private _pageView = ref(PageView, 'pageview');
  private _leftBtn = ref(Node, 'leftBtn');
  private _rightBtn = ref(Node, 'rightBtn');
  private _btnClose = ref(Node, 'btnClose');
  private _bgMask = ref(Node, 'bgMask');

  /** Gifts of the pages. A gift that can be bought later gets no page. */
  private _pushGifts: PushGiftData[] = [];
  private _curPageIdx = 0;

  override onLoad(): void {
    super.onLoad();
    this._pageView.node.on('scroll-began', this._onScrollPageBegan, this);
    this._pageView.node.on('scroll-ended', this._onScrollPageEnded, this);
    this._leftBtn.on('click', () => this._onClickPageBtn(-1));
    this._rightBtn.on('click', () => this._onClickPageBtn(1));
    this._btnClose.on('click', this.disposeSelf, this);
    this._bgMask.on('click', this._runCloseEff, this);
    this.on(EventEnum.PUSH_GIFT_INFO, this._loadPushGiftInfo);
    this._initData();
    this.watch(Protocol.C_2_S_ACTIVITY_PUSH_GIFT_INFO);
  }

  /** The player wants it back while it flies away. */
  override onRaised(): void {
    // Stopping the tween also drops its last call, which would dispose of the window. Scale,
    // position and mask are then put back as they were before the flight.
    stopTweens(this.node);
    this.node.scale = 1;
    this.centerView();
    this._bgMask.active = true;
  }

  /** Position of the button to which the window flies when it closes. */
  protected get _menuPlace(): Point | undefined {
    return UIManager.instance.getView(ViewModule.MENU_VIEW)?.levelPushGiftWorldPos;
  }

  // The pages

  private _initData(): void {
    const gifts = Account.get().role.activity.curPushGiftMap.get(this._curGiftType) ?? [];
    // Entries are replaced later, which mustn't alter the cached list. The gift records themselves
    // are still shared with it.
    this._pushGifts = [...gifts];
    this._pushGifts.forEach((_, index) => {
      if (index < FIRST_PAGES) {
        this._addInfoPage(index);
      } else {
        // The third page, index 2, comes after 1.5 + 0.24 = 1.74 seconds, the fourth after 1.86,
        // which keeps them in order.
        const delay = ENTRANCE_SECONDS + SECONDS_BETWEEN_PAGES * index;
        this.scheduleOnce(() => this._addInfoPage(index), delay);
      }
    });
    this._checkShowArrow();
  }

  private _addInfoPage(index: number): void {
    // The page must be appended before it can be looked up by its index, and loaded before its
    // entrance or title needs the gift.
    this._pageView.addPage(instantiate(this._infoViewPfb));
    const page = this._getViewByPage(index);
    page?.loadData(this._pushGifts[index]);
    page?.show(index === 0);
    if (index === 0) {
      page?.showEnterEff(true);
      this._showEnterEff();
    } else {
      page?.waitBeside();
    }
  }

  private get _pages(): PushGiftPage[] {
    return this._pageView.pages.flatMap((page) => page.getComponent(PushGiftPage) ?? []);
  }

  private _getViewByPage(index: number): PushGiftPage | undefined {
    // An index outside the range gives the nearest page: with three pages, -1 gives the first and
    // 5 the last. Without pages the result is undefined.
    return this._pages[Math.max(0, Math.min(this._pages.length - 1, index))];
  }

  private get _curPageInfo(): PushGiftPage | undefined {
    return this._getViewByPage(this._curPageIdx);
  }

  private _checkShowArrow(): void {
    this._leftBtn.active = this._curPageIdx > 0;
    // Counts gifts, not pages, so the arrow is right even before the later pages exist.
    this._rightBtn.active = this._curPageIdx < this._pushGifts.length - 1;
  }

  private _showEnterEff(): void {
    stopTweens(this._btnClose);
    this._btnClose.opacity = 0;
    tween(this._btnClose).delay(0.4).to(0.1, { opacity: 255 }).start();
  }

  private _hideCloseButton(): void {
    stopTweens(this._btnClose);
    this._btnClose.opacity = 0;
  }

  // Turning them

  private _onClickPageBtn(step: number): void {
    // Limited to the pages created so far: with five gifts but two pages, a tap on the second page
    // stays there and does nothing.
    const target = Math.max(0, Math.min(this._pages.length - 1, this._curPageIdx + step));
    if (target !== this._curPageIdx) {
      this._hideCloseButton();
      this._curPageIdx = target;
      this._pageView.scrollToPage(target, this._pageView.turnSeconds + ARROW_DELAY);
      // The target was hidden when the last turn ended and would otherwise slide in empty.
      this._getViewByPage(target)?.show(true);
    }
  }

  private _onScrollPageBegan(): void {
    // The direction isn't known yet, so both neighbours appear. At either end the lookup falls
    // back on the current page, which is visible anyway.
    this._getViewByPage(this._curPageIdx + 1)?.show(true);
    this._getViewByPage(this._curPageIdx - 1)?.show(true);
    this._hideCloseButton();
  }

  private _onScrollPageEnded(): void {
    // A swipe sets no index beforehand, so it is read from the page view here.
    this._curPageIdx = this._pageView.pageIndex;
    this._pages.forEach((page, index) => {
      page.show(index === this._curPageIdx);
    });
    this._curPageInfo?.loadData(this._pushGifts[this._curPageIdx]);
    this._curPageInfo?.welcome();
    this._checkShowArrow();
    this._btnClose.opacity = 255;
  }

  /** A gift that is no longer offered stays, and shows so. */
  private _loadPushGiftInfo(): void {
    const gifts = Account.get().role.activity.allPushGiftMap.get(this._curGiftType) ?? [];
    this._pages.forEach((page, index) => {
      const gift = gifts.find(({ giftId }) => giftId === page.giftData.giftId);
      if (gift) {
        this._pushGifts[index] = gift;
      } else {
        // An end at 0 lies before the server's clock, so the page shows the gift as expired,
        // unless it is sold out.
        this._pushGifts[index].time = 0;
      }
      page.loadData(this._pushGifts[index]);
    });
  }

  // The end

  /** A tap beside the gift sends the window back into its button. */
  private _runCloseEff(): void {
    const place = this._menuPlace;
    // The tween moves the node within its parent, so the button's world position is converted to
    // that space. Without a menu view there is no target, and the window closes at once.
    const target = place && this.node.parent?.toLocal(place);
    if (!target) {
      this.disposeSelf();
      return;
    }
    const { x, y } = this.node;
    // A second tap during the flight can't start it again.
    this._bgMask.active = false;
    stopTweens(this.node);
    // Shrinks for 0.2 seconds, then flies for 0.5. From (0, 0) to (600, -200) the curve bends by
    // way of (100, 50) and (-50, -150).
    tween(this.node)
      .to(0.2, { scale: 0.05 }, ease.sineIn)
      .bezier(0.5, [{ x: x + 100, y: y + 50 }, { x: x - 50, y: target.y + 50 }, target])
      .call(() => this.disposeSelf())
      .start();
  }
}
