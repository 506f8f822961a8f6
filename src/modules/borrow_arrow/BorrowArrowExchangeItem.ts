/*
 * Shows one offer of the shop with its picture, amount, price and remaining purchases, and gives
 * the shop the values it calculates with. The offer itself is fixed by init, which has to run
 * before anything else is read. What is left is worked out anew on each call from the shared
 * purchase counts, so refresh only has to redraw it.
 */
import type { BoatGoods } from '@/cache/activity/ActivityInfos';
import { BorrowArrow } from '@/cache/BorrowArrow';
import { UIItem } from '@/core/common/UIItem';
import { Label, ref, Sprite, setGrey } from '@/engine';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { getCostInfoNew } from '@/static_data/costInfo';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { inShort } from '@/utils/inShort';

/** Goods that merit buys, and how often they can still be taken. */
export class BorrowArrowExchangeItem extends UIItem {
  private _icon = ref(Sprite, 'icon');
  private _amount = ref(Label, 'amount');
  private _num = ref(Label, 'num');
  private _price = ref(Label, 'price');

  private _data!: BoatGoods;
  private _costInfo!: CostInfoData;

  override init(good: BoatGoods): void {
    const [kind, ident, count] = good.reward;
    this._data = good;
    this._costInfo = getCostInfoNew(kind, ident, count);
    showAsyncImage(this._icon, this._costInfo.icon);
    // A single piece gets no number on its picture.
    this._amount.text = count > 1 ? inShort(count, 1) : '';
    this._price.text = good.military;
    this.refresh();
  }

  refresh(): void {
    this._num.text = getText('borrow.arrow.shop.left', this.max());
    setGrey(this._icon.node, this.max() <= 0, false);
  }

  /** Number of times that the goods can still be bought. */
  max(): number {
    // With a limit of 5 and 2 purchases made, 3 are left.
    return this._data.exchangeCount - BorrowArrow.instance.exchangeCount(this.index);
  }

  get data(): BoatGoods {
    return this._data;
  }

  get index(): number {
    // Converted because the shop compares it by strict equality with the id of a finished
    // purchase.
    return Number(this._data.index);
  }

  get price(): number {
    return Number(this._data.military);
  }

  get costInfo(): CostInfoData {
    return this._costInfo;
  }
}
