/*
 * Shows one package of gold and, on a tap, starts the purchase for the row that refresh stored
 * last.
 */
import { UIItem } from '@/core/common/UIItem';
import { Label, ref, Sprite, withCommas } from '@/engine';
import { buy } from '@/login/channels/buy';
import type { RechargeRow } from '@/login/channels/ChannelTypes';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { packagePicture, priceLabel } from './rechargeRows';

/** Package of gold in the App Store with its price. */
export class RechargeAppstoreItem extends UIItem {
  private _spIcon = ref(Sprite);
  private _lblGold = ref(Label);
  private _lblBuy = ref(Label, 'btnBuy/Label');

  /**
   * Null until the first refresh; a tap before that does nothing.
   */
  private _row: RechargeRow | null = null;

  refresh(row: RechargeRow): void {
    this._row = row;
    showAsyncImage(this._spIcon, packagePicture(row));
    this._lblGold.text = withCommas(row.num) + getText('gold');
    this._lblBuy.text = priceLabel(row);
  }

  onClickBuy(): void {
    if (this._row) {
      // Converts the gold into the amount to pay: 600 gold at a rate of 10 gives 60.
      buy(this._row.num / this._row.rate);
    }
  }
}
