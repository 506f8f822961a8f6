/*
 * Leads the player through the guide pages, with arrows, page marks and a closing button. Turning
 * with an arrow goes through _turnTo and then _showArrowByPageView, which derives all the controls
 * from the page index.
 */
import { Account } from '@/cache/account/Account';
import { UIView } from '@/core/common/UIView';
import { Node, PageView, ref, ToggleGroup } from '@/engine';

const TURN = 0.5;

/** Pages that explain how a city is governed. */
export class ChildCityPlayGuideUI extends UIView {
  private _pageView = ref(PageView, 'bg/pageview');
  private _pageNum = ref(ToggleGroup, 'bg/pageNum');
  private _btnLeft = ref(Node, 'bg/leftBtn');
  private _btnRight = ref(Node, 'bg/rightBtn');
  private _btnKnow = ref(Node, 'bg/knowBtn');

  override onLoad(): void {
    super.onLoad();
    // Cleared on loading, not after the last page, because the city screen opens the guide at each
    // refresh while this flag is set.
    Account.get().role.child.showCityGuide = false;
  }

  override onEnable(): void {
    super.onEnable();
    this._showArrowByPageView();
  }

  _showArrowByPageView(): void {
    const { pageIndex: index, pages } = this._pageView;
    const isLast = index === pages.length - 1;
    // With three pages, index 0 hides the left arrow, and index 2 swaps the right arrow for the
    // closing button.
    this._btnLeft.active = index > 0;
    this._btnRight.active = !isLast;
    this._btnKnow.active = isLast;
    this._pageNum.toggles.forEach((toggle, page) => {
      toggle.setSilently(page === index);
    });
  }

  onLeft(): void {
    this._turnTo(this._pageView.pageIndex - 1);
  }

  onRight(): void {
    this._turnTo(this._pageView.pageIndex + 1);
  }

  private _turnTo(page: number): void {
    this._pageView.scrollToPage(page, TURN);
    this._showArrowByPageView();
  }
}
