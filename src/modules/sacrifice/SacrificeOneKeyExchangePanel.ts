/*
 * Lets the player pick how many of one kind of goods to buy with points, and sends the order. init
 * has to store the parameters before onLoad, which fills the dialog from them. The upper bound is
 * worked out at that moment from stock and points; the step buttons clamp to it through _choose,
 * and setNum shows the number with its price. The points are compared again before the request
 * goes out, after which the view closes.
 */
import { Account } from '@/cache/account/Account';
import type { Sacrifice } from '@/cache/Sacrifice';
import { ask } from '@/core/common/ask';
import { fillCell } from '@/core/common/fillCell';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Label, ref, Sprite } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import type { SacrificeDonateData } from '@/static_data/SacrificeDonateData';
import { KitSprite } from '@/theme';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { outOf } from '@/utils/outOf';
import { warn } from '@/utils/warn';
import { orSay } from './orSay';
import { type Bounds, PortionChooser } from './PortionChooser';

const TEN = 10;

interface Purchase extends Bounds {
  readonly data: SacrificeDonateData;
}

/** Dialog for the number of goods to buy with points. */
export class SacrificeOneKeyExchangePanel extends PortionChooser {
  private _quality = ref(KitSprite, 'panel/itemNode/quality');
  private _icon = ref(Sprite, 'panel/itemNode/icon');
  private _numLb = ref(Label, 'panel/itemNode/numLb');
  private _nameLb = ref(Label, 'panel/itemNode/nameLb');
  private _exchangeTimesLb = ref(Label, 'panel/itemNode/exchangeTimesLb');
  private _priceLb = ref(Label, 'panel/priceLb');
  private _lbTimes = ref(Label, 'panel/lbTimes/label');

  private _paramObj!: Purchase;

  override init(params: Purchase): void {
    this._paramObj = params;
  }

  override onLoad(): void {
    super.onLoad();
    this.initData();
  }

  initData(): void {
    // What remains besides the goods are the optional step and minimum, which _begin replaces with
    // 1 and 0 when they are missing.
    const { data, ...bounds } = this._paramObj;
    fillCell(this._quality, this._icon, this._numLb, data.itemInfo);
    this._nameLb.text = data.itemInfo.name;
    this._exchangeTimesLb.text = `${getText('sacrifice.desc.text11')} ${outOf(data.buyNum, data.limitNum)}`;
    // The number starts at one step, or at 0 when nothing can be bought.
    this._begin(this._mostOf(data), bounds);
  }

  setNum(num: number): void {
    this._curVal = num;
    this._lbTimes.text = num;
    this._priceLb.text = num * this._paramObj.data.donate;
  }

  _onClickNorBtn(_touch: unknown, name: string): void {
    switch (name) {
      case 'btnMax':
        // Needs no clamping, as the value is the upper bound itself.
        this.setNum(this._maxVal);
        break;
      case 'btnSub10':
        // May pass below the minimum, which _choose corrects: 7 less 10 is -3 and becomes 0 by
        // default.
        this._choose(this._curVal - TEN);
        break;
      case 'btnAdd10':
        // Likewise at the top: with a maximum of 12, 5 plus 10 is 15 and becomes 12.
        this._choose(this._curVal + TEN);
        break;
      case 'btnSure':
        this._exchange();
        break;
      default:
        // Any button not named above closes the dialog without buying.
        this._close();
    }
  }

  private get _sacrifice(): Sacrifice {
    return Account.get().role.sacrifice;
  }

  /** Largest number that the stock and the player's points allow. */
  private _mostOf({ donate, limitNum, buyNum }: SacrificeDonateData): number {
    // With 250 points at a price of 60, 4 are affordable; if 7 of 10 are already bought, the stock
    // of 3 decides. A price of 0 would divide by zero, so it counts as nothing affordable.
    const affordable = donate > 0 ? Math.floor(this._sacrifice.sacrificeNum / donate) : 0;
    // The outer bound keeps the result from going negative if more were bought than the limit
    // allows.
    return Math.max(0, Math.min(limitNum - buyNum, affordable));
  }

  private _exchange(): void {
    const { _curVal: num } = this;
    const { shopId: shopIndex, donate } = this._paramObj.data;
    if (num <= 0) {
      inform('sacrifice.desc.text4');
    } else if (this._sacrifice.sacrificeNum < donate * num) {
      // The points are read from the model again, since they may have dropped after the maximum
      // was set.
      warn('sacrifice.desc.text12');
    } else {
      ask(
        Protocol.C_2_S_SACRIFICE_HEAVEN_BUY,
        { shopIndex, num },
        Protocol.S_2_C_SACRIFICE_HEAVEN_BUY,
        orSay('sacrifice.shop.refused'),
      );
      // Closes as soon as the request is sent, without waiting for the answer.
      this._close();
    }
  }

  private _close(): void {
    UIManager.instance.hide(ViewModule.SACRIFICE_ONE_KEY_EXCHANGE_VIEW);
  }
}
