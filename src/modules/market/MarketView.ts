/*
 * Builds four trading cells, feeds them with the price and the traded amount that the server
 * tells, and sends their trades. A cell calls the function given to it here, which picks the
 * request that belongs to its kind. The answers run back by two paths: the open market returns the
 * new traded total, the black market a result code. Both have the cells computed again and, after
 * success, end in _thank, which resets the cell and lets the merchant speak. The cells are built
 * before the handlers that use them are registered.
 */
import { Account } from '@/cache/account/Account';
import { LiveView } from '@/core/common/LiveView';
import { EventEnum } from '@/core/enum/EventEnum';
import { MarketPriceFlagEnum, MarketItemTypeEnum as Trade } from '@/core/enum/MarketEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { addCopy, Label, Node, prefabRef, ref } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { isBlackMarket, isSale, priceOfFood } from '@/rules/market';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { MarketItemVIew } from './MarketItemVIew';

/** Amount of food that the prices refer to. */
const MIN_STEP = 1000;
const { BUY, SELL, BACK_MARK, BACK_MARK_SELL } = Trade;

const TRADES = {
  [BUY]: [Protocol.C_2_S_BUY_FOOD, Protocol.S_2_C_BUY_FOOD],
  [SELL]: [Protocol.C_2_S_SALE_FOOD, Protocol.S_2_C_SALE_FOOD],
  [BACK_MARK]: [Protocol.C_2_S_BUY_ILLEGALMARK_FOOD, Protocol.S_2_C_BUY_ILLEGALMARK_FOOD],
  [BACK_MARK_SELL]: [Protocol.C_2_S_SALE_ILLEGALMARK_FOOD, Protocol.S_2_C_SALE_ILLEGALMARK_FOOD],
} as const;

/** The food market, and the merchant who trades in the alley behind it. */
export class MarketView extends LiveView {
  static readonly MAX_ITEM = 4;

  protected readonly _question = Protocol.C_2_S_LOAD_MARKET_INFO;
  protected readonly _news = Protocol.S_2_C_LOAD_MARKET_INFO;
  protected readonly _refusal = 'market.changed';

  _preMarketItem = prefabRef();

  private _price = ref(Label, 'current_food_price/price');
  private _words = ref(Label, 'current_food_price/words');
  private _blackPrice = ref(Label, 'back_market_price/price');
  private _blackPriceSell = ref(Label, 'back_market_price/price_sell');
  private _blackWords = ref(Label, 'back_market_price/words');
  private _content = ref(Node, 'body/view/content');

  /**
   * Base price for one unit of food; 0 until the server has told one, so the cells have to cope
   * with 0.
   */
  private _currentFoodPrice = 0;
  private _foodPriceFlag: number = MarketPriceFlagEnum.DOWN;
  private _cells: MarketItemVIew[] = [];

  override onLoad(): void {
    super.onLoad();
    // The counter is the trade kind itself, running from 0 to 3, and the cell lands at the same
    // index in _cells, where _thank looks it up.
    for (let type = 0; type < MarketView.MAX_ITEM; type++) {
      this._addCell(type);
    }
    this._initProtocol();
  }

  private _addCell(type: Trade): void {
    const cell = addCopy(this._content, this._preMarketItem, MarketItemVIew);
    cell.trade = (food_count) => {
      const [request, answer] = TRADES[type];
      this._want(request, { food_count }, answer);
    };
    cell.init(type);
    // Sales stand below purchases: under them is nothing left to set off.
    if (isSale(type)) {
      cell.hideLastLine();
    }
    this._cells.push(cell);
  }

  private _initProtocol(): void {
    this.on(EventEnum.MARKET_INFO_UPDATE, this._onMarketInfo);
    // The bounds rest on the food and silver of the role, so a change of resources has the cells
    // computed again.
    this.on(EventEnum.CHARACTER_RES_UPDATE, this._refresh);
    this.hear(Protocol.S_2_C_BUY_FOOD, this._onBuyFood);
    this.hear(Protocol.S_2_C_SALE_FOOD, this._onSaleFood);
    this.hear(Protocol.S_2_C_BUY_ILLEGALMARK_FOOD, this._onBuyIllegalFood);
    this.hear(Protocol.S_2_C_SALE_ILLEGALMARK_FOOD, this._onSaleIllegalFood);
    this.hear(Protocol.S_2_C_UPDATE_CUR_FOOD_PRICE, this._onPriceChange);
  }

  // Prices

  private _onMarketInfo(): void {
    const { marketInfo } = Account.get().role;
    if (!marketInfo) {
      return;
    }
    this._currentFoodPrice = marketInfo.current_food_price;
    this._foodPriceFlag = marketInfo.grade_flag;
    this._updateMarketItem(this._currentFoodPrice, marketInfo.cumulate_trade_num);
    this._showFoodPrice();
  }

  private _onPriceChange(price: Answers['S_2_C_UPDATE_CUR_FOOD_PRICE']): void {
    this._currentFoodPrice = price.current_food_price;
    this._foodPriceFlag = price.grade_flag;
    // Reads the price field set above, so that has to be stored first; the traded total is taken
    // from the role.
    this._refresh();
    this._showFoodPrice();
  }

  private _showFoodPrice(): void {
    const isFalling = this._foodPriceFlag === MarketPriceFlagEnum.DOWN;
    const trend = getText(isFalling ? 'market.down' : 'market.rise');
    this._price.text = `${this._priceText(BUY)}(${trend})`;
    this._blackPrice.text = getText('martket.price.text2') + this._priceText(BACK_MARK);
    this._blackPriceSell.text = getText('martket.price.text3') + this._priceText(BACK_MARK_SELL);
    this._words.text = getText(isFalling ? 'market.say.down' : 'market.say.rise');
  }

  private _priceText(type: Trade): string {
    const price = priceOfFood(type, this._currentFoodPrice) * MIN_STEP;
    // toFixed supplies the point that the pattern looks for: 1234.5 becomes 1234.50 and then
    // 1,234.50. \B keeps a comma from the front of 123456.00.
    return getText('martket.price.text1', price.toFixed(2).replace(/\B(?=(\d{3})+\.)/g, ','));
  }

  private _updateMarketItem(price: number, trade_num: number): void {
    for (const cell of this._cells) {
      cell.updateItem(price, trade_num);
    }
  }

  private _refresh(): void {
    const traded = Account.get().role.marketInfo?.cumulate_trade_num ?? 0;
    this._updateMarketItem(this._currentFoodPrice, traded);
  }

  // Trades

  private _onBuyFood({ cumulate_trade_num }: Answers['S_2_C_BUY_FOOD']): void {
    this._onFoodCumulateChangeNetworkCallback(BUY, cumulate_trade_num);
  }

  private _onSaleFood({ cumulate_trade_num }: Answers['S_2_C_SALE_FOOD']): void {
    this._onFoodCumulateChangeNetworkCallback(SELL, cumulate_trade_num);
  }

  private _onFoodCumulateChangeNetworkCallback(type: Trade, trade_num: number): void {
    const { marketInfo } = Account.get().role;
    if (marketInfo) {
      // Without this, the next _refresh would hand the old total to the cells and give back room
      // that is used up.
      marketInfo.cumulate_trade_num = trade_num;
    }
    this._updateMarketItem(this._currentFoodPrice, trade_num);
    UIManager.instance.getView(ViewModule.BUILD_LEVEL_UP_VIEW)?.initLevelView();
    this._thank(type);
  }

  private _onBuyIllegalFood({ ret }: Answers['S_2_C_BUY_ILLEGALMARK_FOOD']): void {
    this._onIllegalTrade(BACK_MARK, ret);
  }

  private _onSaleIllegalFood({ ret }: Answers['S_2_C_SALE_ILLEGALMARK_FOOD']): void {
    this._onIllegalTrade(BACK_MARK_SELL, ret);
  }

  private _onIllegalTrade(type: Trade, ret: number): void {
    // Black trades do not count against the limit, so no new total is stored; the cells are
    // computed anew whether the trade succeeded or not.
    this._refresh();
    if (ret === ServerRetEnum.SUCCESS) {
      this._thank(type);
    } else {
      // endTrade is not called on this path, so the chosen amount stays for another try.
      this._onRefused(true);
    }
  }

  /** The merchant says what has changed hands. */
  private _thank(type: Trade): void {
    // Returns the amount that was asked for, even if the updates before have cut the count. It
    // also sets the count to 0, so it belongs to successful trades alone.
    const food = this._cells[type].endTrade();
    const trade = isSale(type) ? 'sale' : 'buy';
    inform(`market.${trade}.success`);
    const isBlack = isBlackMarket(type);
    const words = isBlack ? this._blackWords : this._words;
    // Gives for example market.black.sale or market.say.buy.
    const key = `market.${isBlack ? 'black' : 'say'}.${trade}`;
    words.text = getText(key, food);
  }
}
