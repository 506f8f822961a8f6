/*
 * Runs the shop: it fills the shelves from the server's list, tracks the selected goods, sells
 * them, and counts down to the next delivery. Each S_2_C_SHOP_ITEM_INFO, whether it follows the
 * countdown or a paid refresh, goes through _onShopLoadInfoResult, which restarts the countdown
 * and rebuilds the cells, behind the curtain if the goods differ. Selecting a cell puts its data
 * into _currentGoods, and the info panel and the buy button follow from that. Cells and view share
 * these data objects, so a sale marked by a cell is known here too. Purchases are checked once
 * before the question and again after it.
 */
import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { LiveView } from '@/core/common/LiveView';
import { ConsumeTipEnum } from '@/core/enum/ConsumeTipEnum';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { AudioMgr } from '@/core/manager/AudioMgr';
import { addCopy, Button, instantiate, Label, Node, prefabRef, ref, withCommas } from '@/engine';
import { SHELF } from '@/modules/arena/shop/stallPlaces';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { DELIVERIES, priceOfNewGoods } from '@/rules/shop';
import { StaticData } from '@/static_data/StaticData';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { getText } from '@/utils/getText';
import { informOf } from '@/utils/inform';
import { MessageBox, MessageBoxOption } from '@/utils/MessageBox';
import { StringUtil } from '@/utils/StringUtil';
import { warn } from '@/utils/warn';
import { ShopCurtain } from './ShopCurtain';
import { countOf, type ShopGoods } from './ShopGoods';
import { ShopItemLogic } from './ShopItemLogic';
import { ShopRightGoodsInfoLogic } from './ShopRightGoodsInfoLogic';

const DAY = 86_400;
/** Seconds after the arrival of new goods at which the shop asks for them. */
const DELAY_TIME = 30;
/**
 * The last entry is the first delivery of the next day, so that late in the evening there is still
 * a point ahead. If the first delivery were at 36000, the list would begin with 36030 and end with
 * 122430. DELIVERIES has to ascend, because _startTimeDown takes the first point later than now.
 */
const REFRESH_POINTS = [...DELIVERIES, DELIVERIES[0] + DAY].map((time) => time + DELAY_TIME);

/** Number of visible shelves. */
const SHELVES = 3;
const { inRow } = SHELF;

const { COIN, GOLD, FOOD } = REWARD_GOODS_TYPE;
const COST = 0xffcc00;

/** A market stall: goods that change some times a day, and those that the player has picked up. */
export class ShopView extends LiveView {
  protected readonly _question = Protocol.C_2_S_SHOP_ITEM_INFO;
  protected readonly _news = Protocol.S_2_C_SHOP_ITEM_INFO;
  /**
   * _buy shows this text as well, when the goods are no longer those the player was asked about.
   */
  protected readonly _refusal = 'shop.changed';

  _preGoodsItem = prefabRef();
  _preShelf = prefabRef();

  private _btnBuy = ref(Button, 'right/buy');
  private _btnRefresh = ref(Node, 'left/refresh');
  private _ndGoodsItemContainer = ref(Node, 'left/container/view/content');
  private _curtain = ref(ShopCurtain, 'left/curtain');
  private _words = ref(Label, 'left/textbg/words');
  private _lbTimeDown = ref(Label, 'left/textbg/refresh_text');
  private _rightGoodsInfo = ref(ShopRightGoodsInfoLogic, 'right/info/RightGoodsInfo');

  /**
   * The very object held by the selected cell, not a copy; _onShopBuyCallback compares by
   * identity.
   */
  private _currentGoods: ShopGoods | null = null;
  /** The gold for new goods; 0 until it is known. */
  private _refreshCost = 0;
  /** When new goods come, in seconds of the day, and how long that is from the start of the countdown. */
  private _refreshPoint = 0;
  private _downTimeSecond = 0;
  /**
   * Calls of the countdown since its start; the time left is _downTimeSecond less this.
   */
  private _repeatCount = 0;
  /** New goods have been asked for, as they are once at the end of each countdown. */
  private _isRefresh = false;
  /**
   * The last point for which goods were asked, which prevents a second request for the same
   * delivery.
   */
  private _refreshedPoint = 0;

  /**
   * Searched anew at each use, since _showGoods destroys and rebuilds the cells.
   */
  private get _cells(): ShopItemLogic[] {
    return this._ndGoodsItemContainer.getComponentsInChildren(ShopItemLogic);
  }

  override onLoad(): void {
    super.onLoad();
    // Nothing is selected yet; _showGoodsInfo enables the button later.
    this._btnBuy.interactable = false;
    this._btnBuy.node.on('touch-start', this._onBuyButtonClick, this);
    this._btnRefresh.on('touch-start', this._onRefreshButtonClick, this);
    this._say('hello');
    this.hear(Protocol.S_2_C_SHOP_ITEM_INFO, this._onShopLoadInfoResult);
    this.hear(Protocol.S_2_C_SHOP_ITEM_BUY, this._onShopBuyCallback);
    this.onComeBack(this._ask);
  }

  // The shelves

  private _say(words: 'hello' | 'new' | 'sold'): void {
    this._words.text = getText(`shop.say.${words}`);
  }

  private _onShopLoadInfoResult(answer: Answers['S_2_C_SHOP_ITEM_INFO']): void {
    // Cleared before the countdown restarts, as its first call already reads the flag.
    this._isRefresh = false;
    this._refreshCost = priceOfNewGoods(answer.buy_times);
    this._startTimeDown();
    const known = this._cells.map(({ data }) => data.id);
    // The ids are compared in order, so the same goods in another order count as new. An id
    // without a row in the shop's table has no cell and makes the lists differ too.
    const isSame = known.join() === answer.item_list.map(({ id }) => id).join();
    // While the curtain falls, even unchanged goods go through it: fall stops the running tween
    // and with it the pending change, so the latest answer is the one shown. Empty shelves are
    // filled without the curtain.
    if (this._curtain.isFalling || (known.length > 0 && !isSame)) {
      this._say('new');
      this._curtain.fall(() => this._showGoods(answer));
    } else {
      this._showGoods(answer);
    }
  }

  /** Shows the goods, and keeps the selection if it is still there. */
  private _showGoods(answer: Answers['S_2_C_SHOP_ITEM_INFO']): void {
    const { item_list, discount_id, discount_value } = answer;
    this._ndGoodsItemContainer.destroyChildren();
    // At least SHELVES shelves are built, empty ones included. If a row held 4, then 5 goods would
    // still give 3 shelves, and 14 goods would give 4.
    for (let first = 0; first < Math.max(SHELVES * inRow, item_list.length); first += inRow) {
      const shelf = instantiate(this._preShelf);
      this._ndGoodsItemContainer.addChild(shelf);
      for (const info of item_list.slice(first, first + inRow)) {
        const row = StaticData.instance.shopItem.getItemById(info.id);
        // Goods that the shop's table does not know are left out.
        if (row) {
          addCopy(shelf.find('goods'), this._preGoodsItem, ShopItemLogic).init(
            this,
            info,
            row,
            discount_id,
            discount_value,
          );
        }
      }
    }
    // The old cells are gone, so the selection is found again by id and _currentGoods moves to the
    // new object. If the id has vanished, it becomes null and the stand is cleared.
    const chosen = this._cells.find(({ data }) => data.id === this._currentGoods?.id);
    chosen?.setSelected();
    this._currentGoods = chosen?.data ?? null;
    this._showGoodsInfo();
  }

  onSelectGoodsItemClick(chosen: ShopItemLogic): void {
    for (const cell of this._cells) {
      cell.setSelected(cell === chosen);
    }
    this._currentGoods = chosen.data;
    this._showGoodsInfo();
  }

  private _showGoodsInfo(): void {
    this._rightGoodsInfo.setData(this._currentGoods);
    // Without a selection the comparison is with undefined, which also disables the button.
    this._btnBuy.interactable = this._currentGoods?.is_buy === 0;
  }

  // Countdown to new goods

  private _startTimeDown(): void {
    // Otherwise a restart could leave two timers counting at once.
    this.unschedule(this._scheduleCallback);
    const date = new Date();
    // Seconds since midnight by the local clock of the device.
    const now = date.getHours() * 3600 + date.getMinutes() * 60 + date.getSeconds();
    const next = REFRESH_POINTS.find((point) => point > now) ?? now + DAY;
    // Brings tomorrow's first point back to its time of day: 122430 becomes 36030, the same value
    // as for that delivery today.
    this._refreshPoint = next % DAY;
    this._downTimeSecond = next - now;
    this._repeatCount = 0;
    this.schedule(this._scheduleCallback, 1);
    // Writes the time at once instead of leaving the old text until the timer's first call.
    this._scheduleCallback();
  }

  /**
   * An arrow function in a field keeps `this` and stays the same function, which schedule and
   * unschedule both need.
   */
  private readonly _scheduleCallback = (): void => {
    const left = this._downTimeSecond - this._repeatCount;
    // At zero the next countdown begins, unless an answer is still awaited; then the ticks go on
    // until _onShopLoadInfoResult restarts them.
    if (left <= 0 && !this._isRefresh) {
      this._startTimeDown();
      return;
    }
    this._lbTimeDown.text = getText('dialog.shop.refreshTime', DateTimeUtil.downTime(left));
    this._repeatCount++;
    // With 3 seconds to go, the calls show 3, 2 and 1, and the third raises the count to 3, so the
    // request goes out while 1 is on display.
    const isDue = this._repeatCount === this._downTimeSecond && !this._isRefresh;
    // The answer may arrive within that last second and start a countdown of 1 to the same point.
    // That one is due immediately, and only this comparison keeps it from asking again.
    if (isDue && this._refreshPoint !== this._refreshedPoint) {
      this._refreshedPoint = this._refreshPoint;
      this._isRefresh = true;
      this._ask();
    }
  };

  // Buying

  private _onBuyButtonClick(): void {
    const goods = this._currentGoods;
    if (!goods || goods.is_buy > 0 || this._curtain.isFalling) {
      return;
    }
    // Lifts a value of 0 to 1 in the shared record, so describeLot works from at least 1 both in
    // the question and in the message after the sale.
    goods.value = Math.max(1, goods.value);
    const { buy_type, buy_cost } = goods;
    const shortage = findShortage(buy_type, buy_cost);
    if (shortage) {
      warn(shortage);
      return;
    }
    const question = getText('dialog.shop.buyNotice');
    const option = new MessageBoxOption(
      StringUtil.format(question, withCommas(buy_cost) + nameOfMoney(buy_type), describeLot(goods)),
    );
    // Only a price in gold is passed on as cost; other currencies count as 0 here.
    option.cost = buy_type === GOLD ? buy_cost : 0;
    option.consumeTip = ConsumeTipEnum.SHOP_BUY_REFRESH_TIPS;
    option.success = () => this._buy(goods);
    MessageBox.Show(option);
  }

  /** The shelves may have changed while the player was thinking. */
  private _buy({ id, buy_cost }: ShopGoods): void {
    const goods = this._currentGoods;
    // Id, price and unsold state must all still match. If the goods were offered for 80 and now
    // cost 100, or the player has selected others, nothing is sent.
    const isSame = goods?.id === id && goods.buy_cost === buy_cost && goods.is_buy === 0;
    if (!isSame || this._curtain.isFalling) {
      warn(this._refusal);
      return;
    }
    this._want(Protocol.C_2_S_SHOP_ITEM_BUY, { id }, Protocol.S_2_C_SHOP_ITEM_BUY);
  }

  private _onShopBuyCallback({ id }: Answers['S_2_C_SHOP_ITEM_BUY']): void {
    const same = this._cells.filter(({ data }) => data.id === id);
    // The same id can lie on the shelves more than once, so the first unsold cell is stamped. If
    // all are sold, the first one serves.
    const cell = same.find(({ data }) => data.is_buy === 0) ?? same[0];
    if (!cell) {
      return;
    }
    void AudioMgr.instance.playSfx('9-Buy');
    cell.sellOut();
    this._say('sold');
    const { buy_type, buy_cost } = cell.data;
    const price = `${nameOfMoney(buy_type)}*${buy_cost}`;
    const text = StringUtil.format(
      getText('dialog.shop.buy_success'),
      price,
      describeLot(cell.data),
    );
    informOf(text);
    // Compared as objects: the sale of a twin with the same id leaves the button for the selected
    // one enabled.
    if (cell.data === this._currentGoods) {
      this._btnBuy.interactable = false;
    }
  }

  // New goods out of turn

  private _onRefreshButtonClick(): void {
    const cost = this._refreshCost;
    // The price is not known before the first answer, so until then a tap does nothing.
    if (cost === 0) {
      return;
    }
    if (Account.get().role.gold < cost) {
      warn('dialog.task.text7');
      return;
    }
    const price = StringUtil.format(getText('dialog.shop.costGold'), withCommas(cost));
    const option = new MessageBoxOption(
      `${getText('dialog.shop.refreshItems')}${StringUtil.rich(price, COST)}\n${getText('notice.delcdtime2')}`,
    );
    option.cost = cost;
    option.consumeTip = ConsumeTipEnum.SHOP_REFRESH_TIPS;
    option.success = () => {
      // The answer is heard by _onShopLoadInfoResult, as registered in onLoad, so nothing more is
      // done with it here.
      ask(Protocol.C_2_S_SHOP_ITEM_REFRESH, {}, Protocol.S_2_C_SHOP_ITEM_INFO);
    };
    MessageBox.Show(option);
  }
}

/** The key of what the player is told when he cannot pay. */
function findShortage(kind: REWARD_GOODS_TYPE, cost: number): string {
  const { money, gold, food } = Account.get().role;
  // Having exactly the price is enough. A kind that is none of the three yields an empty key,
  // which the caller takes as no shortage.
  if (kind === COIN && money < cost) {
    return 'dialog.shop.moneyIsNotEnough';
  }
  if (kind === GOLD && gold < cost) {
    return 'lk.error.text1';
  }
  return kind === FOOD && food < cost ? 'dialog.shop.food.text01' : '';
}

const nameOfMoney = (kind: REWARD_GOODS_TYPE): string =>
  StaticData.instance.types.getCostTypeAttrById(kind, 'name');

/** The name of the goods with their number. */
const describeLot = (goods: ShopGoods): string => `${goods.ob_json.name}*${countOf(goods)}`;
