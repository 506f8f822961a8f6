/*
 * Lists the event's offers, keeps one of them chosen, and trades merit for it. A purchase runs
 * from the button through an optional number picker to a request; nothing is changed locally at
 * that point. The new numbers and the thanks follow when the two exchange events arrive, and both
 * lead to a redraw of the merit and of all offers.
 */
import { Account } from '@/cache/account/Account';
import { BorrowArrow } from '@/cache/BorrowArrow';
import type { Payload } from '@/cache/EventCenter';
import { ask, warnIfRefused } from '@/core/common/ask';
import { countTo } from '@/core/common/countTo';
import { pop } from '@/core/common/pop';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { addCopy, Label, Node, prefabRef, ref, Sprite, Toggle } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { getRewardIconPathAndNameAndCount } from '@/static_data/costInfo';
import { AdjustNum } from '@/utils/AdjustNum';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { NoticeUtil } from '@/utils/NoticeUtil';
import { warn } from '@/utils/warn';
import { BorrowArrowExchangeItem } from './BorrowArrowExchangeItem';

/** The shop that takes borrowed arrows: what their merit buys. */
export class BorrowArrowExchangeView extends UIView {
  _itemPrefab = prefabRef();

  private _goods = ref(Node, 'panel/goods/view/content');
  private _merit = ref(Label, 'panel/merit');
  private _speech = ref(Label, 'panel/speech/label');
  private _icon = ref(Sprite, 'panel/chosen/icon');
  private _name = ref(Label, 'panel/chosen/name');
  private _content = ref(Label, 'panel/chosen/content');
  private _price = ref(Label, 'panel/chosen/price');

  /**
   * Stays null only while there are no offers, in which case the exchange button does nothing.
   */
  private _chosen: BorrowArrowExchangeItem | null = null;

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.BORROW_ARROW_EXCHANGE_UPDATE, this._refresh);
    this.on(EventEnum.BORROW_ARROW_EXCHANGE_SUCCESS, this._onExchanged);
    const info = Account.get().role.activity.getActivityInfo(ACTIVITY_TYPE.CHEATING_BOAT);
    for (const good of info?.exchange ?? []) {
      addCopy(this._goods, this._itemPrefab, BorrowArrowExchangeItem).init(good);
    }
    const [first] = this._items;
    // The toggle is set without relying on its handler, so the first item is passed to _choose by
    // hand below.
    first?.node.getComponent(Toggle)?.setSilently(true);
    this._choose(first);
    this._refresh();
    this.watch(Protocol.C_2_S_BORROW_ARROWS_EXCHANGE_INFOS);
  }

  /** Selects goods; one item is always selected. */
  onChoose({ node }: Toggle): void {
    this._choose(node.getComponent(BorrowArrowExchangeItem));
  }

  onExchange(): void {
    const { _chosen: item } = this;
    if (!item) {
      return;
    }
    // With 950 merit and a price of 200, 4 are affordable; if only 3 are left, the picker ends at
    // 3.
    const affordable = Math.floor(BorrowArrow.instance.intergate / item.price);
    const most = Math.min(item.max(), affordable);
    // Sold-out goods are tested first, because most is zero for them too and the player would be
    // told that he lacks merit.
    if (item.max() <= 0) {
      warn('borrow.arrow.shop.gone');
    } else if (most <= 0) {
      warn('borrow.arrow.shop.poor');
    } else if (most === 1) {
      // There is nothing to pick with a single piece, so it is bought directly.
      this._exchange(item, 1);
    } else {
      AdjustNum.ShowNew(
        most,
        (num) => this._exchange(item, num),
        (num) => getText('borrow.arrow.shop.count', item.price * num, num),
        (picker) => {
          picker.min = 1;
          picker.onMin();
        },
      );
    }
  }

  /**
   * Only sends the request. Success is handled in _onExchanged, and a refusal brings the shop's
   * current state in place of the answer.
   */
  private _exchange({ index }: BorrowArrowExchangeItem, num: number): void {
    ask(
      Protocol.C_2_S_BORROW_ARROWS_EXCHANGE_AWARD,
      { index, num },
      Protocol.S_2_C_BORROW_ARROWS_EXCHANGE_AWARD,
      {
        refusal: Protocol.S_2_C_BORROW_ARROWS_EXCHANGE_INFOS,
        onRefusal: warnIfRefused('borrow.arrow.shop.refused'),
      },
    );
  }

  private get _items(): BorrowArrowExchangeItem[] {
    // Read from the child nodes each time, so there is no second list to keep in step with them.
    return this._goods.getComponentsInChildren(BorrowArrowExchangeItem);
  }

  private _choose(item: BorrowArrowExchangeItem | null | undefined): void {
    // Without an item the former choice and its description stay.
    if (item) {
      const { type, ident, name, color } = item.costInfo;
      // Only the fourth entry of the result is used, the description; if it is missing, the text
      // is cleared rather than left from the item before.
      const [, , , told = ''] = getRewardIconPathAndNameAndCount(type, ident, false, true);
      this._chosen = item;
      this._name.text = name;
      this._name.node.color = color;
      this._content.text = told;
      this._price.text = item.price;
      showAsyncImage(this._icon, item.costInfo.icon);
    }
  }

  private _refresh(): void {
    countTo(this._merit, BorrowArrow.instance.intergate);
    for (const item of this._items) {
      item.refresh();
    }
  }

  private _onExchanged({ id, count }: Payload<EventEnum.BORROW_ARROW_EXCHANGE_SUCCESS>): void {
    this._refresh();
    // If the goods are not in this list, the numbers are still refreshed, but no reward or thanks
    // are shown.
    const item = this._items.find(({ index }) => index === id);
    if (item) {
      const [kind, ident, each] = item.data.reward;
      pop(item.node);
      // The reward holds the amount for one purchase: 50 pieces bought 3 times are announced as
      // 150.
      NoticeUtil.showReward(kind, ident, each * count);
      this._speech.text = getText('borrow.arrow.shop.thanks');
    }
  }
}
