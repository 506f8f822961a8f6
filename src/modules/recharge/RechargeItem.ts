/*
 * Shows one package of gold with a stepper for its count, and starts the purchase. The row handed
 * to refresh is kept, since every price is worked out from it and the count whenever it is needed.
 * In the App Store the price stands on the buy button and the separate price label stays empty.
 */
import { UIItem } from '@/core/common/UIItem';
import { SDKMgr } from '@/core/manager/SDKMgr';
import { host, Label, Node, ref, Sprite, withCommas } from '@/engine';
import { buy } from '@/login/channels/buy';
import type { RechargeRow } from '@/login/channels/ChannelTypes';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { packagePicture, priceLabel } from './rechargeRows';

/** Package of gold, and the number to buy. */
export class RechargeItem extends UIItem {
  private _spIcon = ref(Sprite);
  private _lblName = ref(Label);
  private _lblGold = ref(Label);
  private _lblNum = ref(Label);
  private _lblBuy = ref(Label, 'btnBuy/Label');
  private _lblPrice = ref(Label);
  private _stepper = ref(Node);

  private _row: RechargeRow | null = null;
  private _count = 1;

  override onLoad(): void {
    super.onLoad();
    // The App Store sells one at a time.
    this._stepper.active = !(host.isNative && SDKMgr.instance.isAppStore());
  }

  refresh(row: RechargeRow): void {
    this._row = row;
    showAsyncImage(this._spIcon, packagePicture(row));
    this._lblName.text = getText(row.name);
    this._lblGold.text = withCommas(row.num) + getText('gold');
    if (SDKMgr.instance.isAppStore()) {
      this._lblBuy.text = priceLabel(row);
    }
    this._showCount();
  }

  onClickBuy(): void {
    if (this._row) {
      buy(this._price);
    }
  }

  /** In money, for all that the player has chosen. */
  private get _price(): number {
    // Three packages of 50 at a rate of 10 cost 3 * 50 / 10 = 15. Before refresh has set a row the
    // price is 0.
    return this._row ? (this._count * this._row.num) / this._row.rate : 0;
  }

  onClickAdd(): void {
    this._count++;
    this._showCount();
  }

  onClickSub(): void {
    // The count never falls below 1, so a purchase always covers at least one package.
    if (this._count > 1) {
      this._count--;
      this._showCount();
    }
  }

  private _showCount(): void {
    this._lblNum.text = this._count;
    this._lblPrice.text = SDKMgr.instance.isAppStore() ? '' : `￥${withCommas(this._price)}`;
  }
}
