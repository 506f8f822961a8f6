/*
 * Shows one piece of goods in the shop and keeps its record. init merges the server's info with
 * the row of the shop's table, lowers the price if the discount is meant for these goods, and then
 * draws everything through showGoods. A tap makes the icon hop and reports the cell to the
 * ShopView, which in turn calls setSelected on its cells and sellOut after a purchase. The record
 * is one shared object, so what is written here is seen by the view as well.
 */
import { VexaPath } from '@/config/VexaPath';
import { UIItem } from '@/core/common/UIItem';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { ease, Label, Node, Picture, ref, Sprite, stopTweens, tween } from '@/engine';
import type { ShopItemInfo } from '@/network/protocol/ProtocolShopItem';
import { reducedPrice } from '@/rules/shop';
import { picturePath } from '@/static_data/picturePath';
import type { ShopItemRow } from '@/static_data/ShopItemJson';
import { showAsyncImage } from '@/utils/asyncPictures';
import { inShort } from '@/utils/inShort';
import { countOf, describeGoods, inkFor, type ShopGoods, tagFor } from './ShopGoods';
import type { ShopView } from './ShopView';

const { COIN, GOLD } = REWARD_GOODS_TYPE;
/** The last of the pictures that say what is taken off. */
const TOP_BADGE = 9;
const HOP = 8;
/** Opacity of sold goods. */
const SOLD = 90;

/** Goods in their compartment, with the price on the board below. */
export class ShopItemLogic extends UIItem {
  private _spGoldBackground = ref(Node, 'gold_background');
  private _spSilverBackground = ref(Node, 'silver_background');
  private _selected = ref(Node, 'selected');
  private _spGoldSelected = ref(Node, 'selected/gold_selected');
  private _spSilverSelected = ref(Node, 'selected/silver_selected');
  private _spItemIcon = ref(Sprite, 'icon');
  private _spGoldIcon = ref(Node, 'currency_gold');
  private _spSilverIcon = ref(Node, 'currency_silver');
  private _spFoodIcon = ref(Node, 'currency_food');
  private _tag = ref(Picture, 'tag');
  private _lbPrice = ref(Label, 'price');
  private _lbCount = ref(Label, 'count');
  private _spSellOut = ref(Node, 'sell_out');
  private _discount = ref(Sprite, 'discount');

  private _data!: ShopGoods;
  private _parent!: ShopView;

  get data(): ShopGoods {
    return this._data;
  }

  override init(
    parent: ShopView,
    info: ShopItemInfo,
    row: ShopItemRow,
    discountId: number,
    discountValue: number,
  ): void {
    this._parent = parent;
    // Object.assign writes into info itself and returns it, so no copy is made. The price is taken
    // afresh from the row, which keeps a discount from being applied twice to the same info.
    this._data = Object.assign(info, {
      buy_type: row.buyType,
      buy_cost: row.buyCost,
      shop_item: row,
      ob_json: describeGoods(row, info.value),
    });
    // Goods already bought keep the full price of the row. The reduction has to come before
    // showGoods, which reads buy_cost.
    if (info.id === discountId && info.is_buy < 1) {
      this._reducePrice(discountValue);
    }
    this.showGoods();
  }

  showGoods(): void {
    const { buy_type, buy_cost, is_buy, ob_json } = this._data;
    const isGold = buy_type === GOLD;
    const isSilver = buy_type === COIN;
    this._spGoldBackground.active = isGold;
    // There are two looks but three currencies: whatever is not gold gets the silver background,
    // and only the icon tells silver from food.
    this._spSilverBackground.active = !isGold;
    this._spGoldIcon.active = isGold;
    this._spSilverIcon.active = isSilver;
    this._spFoodIcon.active = !isGold && !isSilver;
    this._tag.path = tagFor(buy_type);
    this._lbPrice.text = buy_cost;
    this._lbPrice.node.color = inkFor(buy_type);
    this._showCount();
    this._showSold(is_buy > 0);
    showAsyncImage(this._spItemIcon, picturePath(ob_json.icon));
  }

  setSelected(isSelected = true): void {
    const isGold = this._data.buy_type === GOLD;
    this._selected.active = isSelected;
    this._spGoldSelected.active = isGold;
    this._spSilverSelected.active = !isGold;
  }

  /** Plays the stamp on sold goods. */
  sellOut(): void {
    // ShopView may hold this same object as its current goods, so its checks of is_buy see the
    // sale at once.
    this._data.is_buy = 1;
    this._showSold(true);
    this._spSellOut.scale = 1.6;
    tween(this._spSellOut).to(0.18, { scale: 1 }, ease.sineIn).start();
  }

  onTap(): void {
    const { node } = this._spItemIcon;
    // The stamp does not hop, so its height serves as the resting place. The icon's own y could be
    // halfway through an earlier hop, and repeated taps would make it drift.
    const { y } = this._spSellOut;
    stopTweens(node);
    node.y = y;
    tween(node)
      .to(0.08, { y: y + HOP }, ease.sineOut)
      .to(0.08, { y }, ease.sineIn)
      .start();
    this._parent.onSelectGoodsItemClick(this);
  }

  private _reducePrice(discount: number): void {
    // Each further 5 percent moves on by one picture: 0.2 gives (20 - 5) / 5 = 3, while 0.6 gives
    // 11 and is held at 9.
    const badge = Math.min(TOP_BADGE, Math.floor((100 * discount - 5) / 5));
    this._data.buy_cost = reducedPrice(this._data.buy_cost, discount);
    const picture = `${VexaPath.UI}common/d/ui_d_3031_${badge}`;
    showAsyncImage(this._discount, picture, () => {
      this._discount.node.active = true;
    });
  }

  private _showCount(): void {
    const count = countOf(this._data);
    // A single piece shows no number.
    this._lbCount.text = count > 1 ? inShort(count, 1) : '';
  }

  private _showSold(isSold: boolean): void {
    this._spSellOut.active = isSold;
    for (const part of [this._spGoldBackground, this._spSilverBackground, this._spItemIcon.node]) {
      part.opacity = isSold ? SOLD : 255;
    }
  }
}
