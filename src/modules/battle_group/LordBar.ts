/*
 * Reads the lord's share of men at each update and touches its node only after a change, so
 * whoever lowers his men need not tell the bar.
 */
import { UIItem } from '@/core/common/UIItem';
import { strengthColour } from '@/modules/battle/strengthColour';
import type { Lord } from './Lord';

/** Bar whose length and colour show a lord's remaining soldiers. */
export class LordBar extends UIItem {
  private _lord: Lord | null = null;
  private _fullWidth = 0;
  /**
   * Negative, unlike a share of men, so that the first update paints the bar.
   */
  private _shown = -1;

  override init(lord: Lord): void {
    this._lord = lord;
  }

  override start(): void {
    this._fullWidth = this.node.width;
  }

  override update(): void {
    const share = this._lord?.share ?? 1;
    if (share !== this._shown) {
      this._shown = share;
      this.node.width = this._fullWidth * share;
      this.node.color = strengthColour(share);
    }
  }
}
