/*
 * Turns the discounts of the activity into rows of text, and shows an arrow while there is more
 * below. The rows follow from the activity's info once the day record is there. The arrow depends
 * on the scroll offset alone, so it is checked after filling, after a jump and during scrolling.
 */
import { Account } from '@/cache/account/Account';
import { isDiscount } from '@/cache/activity/applyDiscounts';
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { Node, prefabRef, ref, ScrollView } from '@/engine';
import { getText } from '@/utils/getText';
import { CommonActivityPartBase } from './CommonActivityPartBase';
import { DiscountItem } from './com/DiscountItem';

/** List of actions that cost less gold during the activity. */
export class DiscountActivityView extends CommonActivityPartBase {
  _barPrefab = prefabRef();

  private _arrow = ref(Node, 'arrow');
  private _scrollView = ref(ScrollView, 'reward/body');

  override onLoad(): void {
    super.onLoad();
    this._scrollView.node.on('scrolling', this._checkArrow, this);
  }

  override init(): void {
    const day = this._askDay();
    if (day) {
      const text = getText('activity.label.discount.content');
      this._showTimeAndContent(day.startTime, day.endTime, text);
      this._showRewards();
    }
  }

  /** Scrolls down by a page. */
  _scrollToEnd(): void {
    const { offset, node } = this._scrollView;
    this._scrollView.scrollToOffset({ y: offset.y + node.height });
    this._checkArrow();
  }

  private _showRewards(): void {
    const info = Account.get().role.activity.getActivityInfo(ACTIVITY_TYPE.DISCOUNTS) ?? {};
    const lines = Object.entries(info).flatMap(([key, percent]) => {
      // The info mixes the picture with the discounts, so its key is skipped, as are values that
      // are no discount.
      if (key === 'img' || !isDiscount(percent)) {
        return [];
      }
      // The text names what is saved: a percent of 80 gives 20.
      const text = getText(`activity.label.discount.${key}.1`, 100 - percent);
      return text === '' ? [] : [{ text, percent }];
    });
    this._reflashList(
      this._barPrefab,
      (node, line: (typeof lines)[number]) => node.getComponent(DiscountItem)?.show(line),
      lines,
    );
    // Waits a frame, so that the check reads the offsets after the list has been filled.
    this.inFrame(1, this._checkArrow);
  }

  private readonly _checkArrow = (): void => {
    const { offset, maxOffset } = this._scrollView;
    this._arrow.active = offset.y < maxOffset.y;
  };
}
