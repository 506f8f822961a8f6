/*
 * Shows one row of a merchant's goods and reports a tap on its button as a count. MerchantView
 * calls `init` with the row and a callback before the item starts; `start` then draws what stays
 * the same, and `refresh` what changes with each sale. How many are left is not stored here but
 * worked out from the number exchanged that AncientCity keeps.
 */
import { Account } from '@/cache/account/Account';
import { AncientCity, AncientShopType } from '@/cache/ancient_city/AncientCity';
import { VexaPath } from '@/config/VexaPath';
import { CommonRewardItem } from '@/core/common/CommonRewardItem';
import { pop } from '@/core/common/pop';
import { UIItem } from '@/core/common/UIItem';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { Label, ref, Sprite } from '@/engine';
import type { AncientGoodsRow } from '@/static_data/AncientTradeJson';
import { getCostInfoNew } from '@/static_data/costInfo';
import { KitButton } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { StaticDataUtil } from '@/utils/StaticDataUtil';

/** Goods of a merchant with their price and remaining number. */
export class MerchantGood extends UIItem {
  private _cell = ref(CommonRewardItem, 'cell');
  private _name = ref(Label, 'name');
  private _left = ref(Label, 'left');
  private _coin = ref(Sprite, 'coin');
  private _price = ref(Label, 'price');
  private _button = ref(KitButton, 'buy');
  private _buttonLabel = ref(Label, 'buy/label');

  /**
   * Set by `init`, without which `start`, `refresh` and `ident` would fail.
   */
  private _row!: AncientGoodsRow;
  private _buy: (count: number) => void = () => {};

  /**
   * Lets MerchantView find the item that a sale belongs to.
   */
  get ident(): number {
    return this._row.ident;
  }

  override init(row: AncientGoodsRow, buy: (count: number) => void): void {
    this._row = row;
    this._buy = buy;
  }

  override start(): void {
    super.start();
    const { costType, value, cost, exchange } = this._row;
    // The cell shows a whole lot, as `exchange` is the number that one tap buys.
    const good = getCostInfoNew(costType, value, exchange);
    // The kind of shop decides both the colour of the button and the coin beside the price.
    const isGold = AncientCity.instance.meetshopType === AncientShopType.GOLD;
    this._button.colour = isGold ? 'red' : 'green';
    const coin = isGold ? REWARD_GOODS_TYPE.GOLD : REWARD_GOODS_TYPE.ORANGE_JADE;
    this._cell.loadData(good);
    StaticDataUtil.registTipsByCostInfo(good, this._cell.node);
    showAsyncImage(this._coin, `${VexaPath.IMAGES_UI}common/icon/res_${coin}`);
    this._name.text = good.name;
    this._price.text = cost;
    this.refresh();
  }

  refresh(): void {
    const { ident, qtyLimit, levelLimit } = this._row;
    const left = qtyLimit - AncientCity.instance.getExchangedNum(ident);
    const isOpen = Account.get().role.level >= levelLimit;
    // Below the required level the player reads that level instead of the number left.
    this._left.text = isOpen
      ? getText('ancientCity.merchant.left', left, qtyLimit)
      : getText('ancientCity.merchant.level', levelLimit);
    // Needs both the level and some goods left. The caption looks at the goods alone, so an item
    // still locked by level says "buy" on a disabled button.
    this._button.interactable = isOpen && left > 0;
    this._buttonLabel.text = getText(`ancientCity.merchant.${left > 0 ? 'buy' : 'sold'}`);
  }

  /**
   * Called after a sale; the cell pops only if something was really bought.
   */
  showSale(count: number): void {
    this.refresh();
    if (count > 0) {
      pop(this._cell.node);
    }
  }

  /** A tap buys a lot, or what is left of one. */
  onBuy(): void {
    const { ident, qtyLimit, exchange } = this._row;
    // With a limit of 10, lots of 4 and 8 already bought, min(4, 10 - 8) = 2 are asked for, so the
    // limit is not exceeded.
    this._buy(Math.min(exchange, qtyLimit - AncientCity.instance.getExchangedNum(ident)));
  }
}
