/*
 * Draws one gift of the discount shop, opens the question before a purchase and sends the request
 * for it. The item owns no counts: MarketPanel changes the MarketItemData that both hold, then
 * emits an event with the gift's `ident`, and the item with that `ident` draws itself again.
 * `initData` has to come before any event or tap, since all handlers read the data it sets. A
 * finger on the picture only emits events; the panel shows the contents.
 */
import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import type { EventPayloads } from '@/cache/EventPayloads';
import { ask, warnIfRefused } from '@/core/common/ask';
import { UIItem } from '@/core/common/UIItem';
import { EventEnum } from '@/core/enum/EventEnum';
import { MARKET_UPDATE_TYPE } from '@/core/enum/TypeEnum';
import { Button, Label, Node, type PointerInput, RichText, ref, Sprite } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { MessageBox, MessageBoxOption } from '@/utils/MessageBox';
import { markedText } from '@/utils/markedText';
import { warn, warnOf } from '@/utils/warn';
import { type MarketItemData, PLAIN_GIFT } from './MarketItemData';

/** A gift on the shelves of the discount shop. */
export class MarketItem extends UIItem {
  private _sp = ref(Sprite, 'sp');
  private _discountTag = ref(Node, 'sp0');
  private _discount = ref(Label, 'sp0/lb');
  private _myLimit = ref(RichText, 'lb0');
  private _totalLimit = ref(RichText, 'lb1');
  private _btn = ref(Button, 'btn');
  private _oldPrice = ref(Label, 'btn/lb0');
  private _price = ref(Label, 'btn/lb1');
  private _maskSp = ref(Node, 'maskSp');
  private _soldOut = ref(Node, 'maskSp/sp');
  private _lbVip = ref(Label, 'maskSp/layout/layout/lbVip');
  private _lbLvl = ref(Label, 'maskSp/layout/layout/lbLvl');
  private _canBuy = ref(Node, 'maskSp/layout/canBuy');

  /**
   * The same object as in the panel's list, not a copy; new counts arrive through it.
   */
  private _itemData!: MarketItemData;

  override onLoad(): void {
    super.onLoad();
    // The mask listens as well as the picture, so the contents of a locked or sold-out gift can be
    // seen too.
    for (const node of [this._sp.node, this._maskSp]) {
      node.on('touch-start', this._showRewards, this);
      node.on('touch-end', this._hideRewards, this);
      node.on('touch-cancel', this._cancelRewards, this);
    }
    this.on(EventEnum.MARKET_BUY_REFESH_EVENT, this._refeshBuyStatus);
    // A new VIP level or player level can open a lock without any news from the shop.
    this.on(EventEnum.ACCOUNT_INFO_UPDATE, this._updateStatus);
  }

  /**
   * The gift's place in the offer, by which the server and the panel name it.
   */
  get ident(): number {
    return this._itemData.ident;
  }

  initData(data: MarketItemData): void {
    this._itemData = data;
    this._updateItem();
  }

  /**
   * Checks VIP, level and gold in this order and stops at the first lack, so a player short of
   * both VIP and level reads only of VIP. The request goes out only from the question's `success`.
   */
  _buyEvnet(): void {
    const { viplevel, limitLvl, price, ident } = this._itemData;
    const { role } = Account.get();
    if (viplevel > role.vipLevel) {
      warnOf(markedText('discountshop.text06', viplevel));
      return;
    }
    if (limitLvl > role.level) {
      warnOf(markedText('discountshop.text07', limitLvl));
      return;
    }
    // A price equal to the player's gold passes: with 500 gold, 500 can be paid and 501 cannot.
    if (price > role.gold) {
      warn('wifeandson.city.treature17');
      return;
    }
    const option = new MessageBoxOption(markedText('discountshop.text05', price));
    option.cost = price;
    // A fresh list of sales in place of a receipt counts as a refusal, and the player is told that
    // the shop has changed. The `ident` was read before the question opened, so the request is for
    // the gift that was asked about.
    option.success = () => {
      const { C_2_S_DISCOUNT_SHOP_GIFT_BUY, S_2_C_DISCOUNT_SHOP_GIFT_BUY } = Protocol;
      ask(C_2_S_DISCOUNT_SHOP_GIFT_BUY, { ident }, S_2_C_DISCOUNT_SHOP_GIFT_BUY, {
        refusal: Protocol.S_2_C_DISCOUNT_SHOP_GIFT_BUY_NUM,
        onRefusal: warnIfRefused('shop.changed'),
      });
    };
    MessageBox.Show(option);
  }

  // Display

  private _updateItem(): void {
    const { discount, oldPrice, price, icon } = this._itemData;
    this._discountTag.active = discount > 0;
    // The numeral is a text of its own: a discount of 5 reads `number.num5`. At 0 the text is
    // still set, but its tag is hidden.
    this._discount.text = getText(`number.num${discount}`) + getText('discountshop.text04');
    this._oldPrice.node.active = oldPrice > 0;
    this._oldPrice.text = oldPrice;
    this._price.text = price;
    // PLAIN_GIFT takes the place of a picture that cannot be loaded.
    showAsyncImage(this._sp, icon, undefined, () => showAsyncImage(this._sp, PLAIN_GIFT));
    this._updateCondition0();
    this._updateCondition1();
    this._updateStatus();
  }

  private _updateCondition0(): void {
    // A `limitNum` of 0 means no limit for this player, and the line is hidden. With a limit of 2
    // and one bought it reads 1/2; at 0 left another wording is used.
    const { limitNum, leftLimitNum } = this._itemData;
    const key = leftLimitNum > 0 ? 'discountshop.text09' : 'discountshop.text21';
    this._myLimit.node.active = limitNum > 0;
    this._myLimit.text = markedText(key, leftLimitNum, limitNum);
  }

  private _updateCondition1(): void {
    const { count, leftCount } = this._itemData;
    const key = leftCount > 0 ? 'discountshop.text10' : 'discountshop.text22';
    this._totalLimit.node.active = count > 0;
    this._totalLimit.text = markedText(key, leftCount, count);
  }

  /** A locked gift can still be tapped, and says why it is locked. */
  private _updateStatus(): void {
    const { isSoldOut, viplevel, limitLvl } = this._itemData;
    const { role } = Account.get();
    // Being sold out goes before both locks, so the mask never gives a lock as the reason for a
    // gift that is gone.
    const lacksVip = !isSoldOut && viplevel > role.vipLevel;
    const lacksLevel = !isSoldOut && limitLvl > role.level;
    this._soldOut.active = isSoldOut;
    this._lbVip.node.active = lacksVip;
    this._lbVip.text = markedText('discountshop.text11', viplevel);
    this._lbLvl.node.active = lacksLevel;
    this._lbLvl.text = markedText('discountshop.text12', limitLvl);
    this._canBuy.active = lacksVip || lacksLevel;
    this._maskSp.active = isSoldOut || lacksVip || lacksLevel;
    // Only a sold-out gift turns the button off; a locked one needs its tap for `_buyEvnet` to
    // name the lack.
    this._btn.interactable = !isSoldOut;
  }

  private _refeshBuyStatus({
    type,
    index,
  }: EventPayloads[EventEnum.MARKET_BUY_REFESH_EVENT]): void {
    // The event reaches every item on the pages, and all but the one meant leave here.
    if (index !== this.ident) {
      return;
    }
    if (type === MARKET_UPDATE_TYPE.MY_LIMIT_TYPE) {
      this._updateCondition0();
    } else {
      this._updateCondition1();
    }
    // The last one may just have gone, so mask and button follow after either count.
    this._updateStatus();
  }

  // Content, shown while a finger rests on it

  private _showRewards(event: PointerInput): void {
    // The point half a picture's height below the item's position. It is handed over in world
    // coordinates, because the panel places its tip in a space of its own.
    const { parent, x, y } = this.node;
    const foot = { x, y: y - this._sp.node.height / 2 };
    EventCenter.instance.emit(EventEnum.MARKET_SHOW_REWARDS_STATRT_EVENT, {
      event,
      item_data: this._itemData,
      pos: parent?.toWorld(foot) ?? foot,
    });
  }

  private _hideRewards(): void {
    EventCenter.instance.emit(EventEnum.MARKET_SHOW_REWARDS_END_EVENT);
  }

  private _cancelRewards(): void {
    EventCenter.instance.emit(EventEnum.MARKET_SHOW_REWARDS_CANCEL_EVENT);
  }
}
