/*
 * Lets the player pick an amount of food and keeps it within what can be traded. Buttons and
 * slider set the count, which is cut to a bound made from the food, silver, storage and market
 * limit of the moment; the display follows from it. Computing the bound also rewrites the shared
 * reason for a zero, even while drawing. A press on the trade button checks the amount again,
 * since the role may have changed meanwhile, and then calls the function that the owner has put
 * in. The kind must be set before prices arrive.
 */
import { Account } from '@/cache/account/Account';
import { pop } from '@/core/common/pop';
import { UIView } from '@/core/common/UIView';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { MarketItemTypeEnum as Trade } from '@/core/enum/MarketEnum';
import { Button, Label, Node, ProgressBar, ref, Slider } from '@/engine';
import {
  isBlackMarket,
  isSale,
  MIN_BUY_STEP,
  marketLimit,
  priceOfFood,
  silverForFood,
} from '@/rules/market';
import { Formula } from '@/utils/Formula';
import { getText } from '@/utils/getText';
import { warn } from '@/utils/warn';

/** The keys of the titles, by the kind of trade. */
const TITLE = [
  'market.title.buy',
  'market.title.sell',
  'market.title.blackBuy',
  'market.title.blackSell',
] as const;

const TITLE_INK = 0xfeffaa;
const BLACK_TITLE_INK = 0xffefea;
/** Milliseconds from one hint of the slider to the next. */
const TIP_PAUSE = 1000;

/**
 * The fourth kind has no name here: a sale that is not SELL is taken as one on the black market.
 */
const { BUY, SELL, BACK_MARK } = Trade;

/** Whole lots only. */
const wholeLots = (food: number): number => Math.floor(food / MIN_BUY_STEP) * MIN_BUY_STEP;

/** Trade of food: the player chooses an amount, and sees the price or the gain. */
export class MarketItemVIew extends UIView {
  /** Requests a trade of an amount of food. */
  trade: (food_count: number) => void = () => {};

  private _titleBg = ref(Node, 'title_bg');
  private _titleBgB = ref(Node, 'title_bg_b');
  private _title = ref(Label, 'title');
  private _costTitle = ref(Label, 'cost_title');
  private _costValue = ref(Label, 'cost_value');
  private _countValue = ref(Label, 'count_value');
  private _limitTitle = ref(Node, 'limit_title');
  private _limitValue = ref(Label, 'limit_value');
  private _max = ref(Button, 'max');
  private _buy = ref(Button, 'buy');
  private _buyText = ref(Label, 'buy/label');
  private _progress = ref(ProgressBar, 'progress');
  private _slider = ref(Slider, 'progress/slider');
  private _line = ref(Node, 'line');

  private _type = BUY;
  /**
   * Zero or a multiple of MIN_BUY_STEP, as each way of setting it cuts to whole lots.
   */
  private _count = 0;
  private _currentPrice = 0;
  private _cumulateFood = 0;
  private _errMsg = '';
  private _lastTip = 0;
  /** The food of the last trade. */
  private _asked = 0;

  override onLoad(): void {
    super.onLoad();
    this._initEvents();
  }

  override init(type: Trade): void {
    this._type = type;
    const isBlack = isBlackMarket(type);
    this._titleBg.active = !isBlack;
    this._titleBgB.active = isBlack;
    this._title.node.color = isBlack ? BLACK_TITLE_INK : TITLE_INK;
    this._showTitle();
    this._setLimitTextAndBtn();
    this._showCountAndCost();
  }

  /** Takes what the trade is computed with. The chosen amount stays as far as it still can be traded. */
  updateItem(price: number, trade_num: number): void {
    this._currentPrice = price;
    this._cumulateFood = trade_num;
    this._setLimitTextAndBtn();
    // Needs the new price and traded amount from above. With 40,000 chosen, a limit of 40,000 and
    // 38,500 now traded, 1,500 remain and the choice falls to 1,000.
    this._count = Math.min(this._count, Math.max(0, this._canBuyUpLimit()));
    this._updateProgress();
  }

  /** Ends a trade, and returns its amount of food. */
  endTrade(): number {
    this._count = 0;
    this._updateProgress();
    pop(this._buy.node, '8-Market');
    // Not the count, which is already 0 here and which updateItem may have cut before the answer
    // was handled.
    return this._asked;
  }

  hideLastLine(): void {
    this._line.active = false;
  }

  // Choosing an amount

  private _initEvents(): void {
    const { node } = this;
    node.find('max')?.on('touch-end', this._doMax, this);
    node.find('min')?.on('touch-end', this._doMin, this);
    node.find('add')?.on('touch-end', this._doAdd, this);
    node.find('sub')?.on('touch-end', this._doSub, this);
    this._buy.node.on('touch-end', this._onBuyClick, this);
  }

  private _doMax(): void {
    this._choose(this._canBuyUpLimit());
  }

  private _doMin(): void {
    this._choose(MIN_BUY_STEP);
  }

  /**
   * Max is disabled at a bound of 0, so a press here or on min is what brings up the reason.
   */
  private _doAdd(): void {
    this._choose(this._count + MIN_BUY_STEP);
  }

  private _doSub(): void {
    this._choose(this._count - MIN_BUY_STEP);
  }

  private _choose(food: number): void {
    const bound = Math.max(0, this._canBuyUpLimit());
    if (bound === 0 && food > 0) {
      this._tooltip();
    }
    this._count = Math.max(0, Math.min(food, bound));
    this._updateProgress();
  }

  /**
   * Sets the bar itself and leaves the slider alone, since _updateProgress would move the knob
   * under the finger. With a bound of 40,000 and the knob at 0.49, 19,600 becomes 19,000 and the
   * bar stands at 0.475.
   */
  onSliderUpdate({ progress }: Slider): void {
    const bound = Math.max(0, this._canBuyUpLimit());
    this._count = wholeLots(Math.floor(bound * progress));
    this._progress.progress = this._count / Math.max(bound, 1);
    if (this._count === 0 && progress > 0 && Date.now() - this._lastTip > TIP_PAUSE) {
      this._lastTip = Date.now();
      this._tooltip();
    }
    this._showCountAndCost();
  }

  /** Shows the reason why a trade is impossible. */
  private _tooltip(): void {
    if (this._errMsg) {
      warn(this._errMsg);
      this._errMsg = '';
    }
  }

  // Possible trades

  private get _room(): number {
    const { mainCity } = Account.get().role;
    const level = mainCity.getBuildLevelById(mainCity.getBuildIdByBuildType(BuildEnum.MARKET));
    // Purchases and sales draw on the same traded amount. The result can be zero or negative, so
    // the bounds test for it.
    return marketLimit(level) - this._cumulateFood;
  }

  /** The most food that can be traded now. Keeps the reason when there is one for none at all. */
  private _canBuyUpLimit(): number {
    this._errMsg = '';
    return isSale(this._type) ? this._saleBound() : this._purchaseBound();
  }

  private _saleBound(): number {
    const { food, money } = Account.get().role;
    if (this._type === SELL) {
      if (this._room <= 0) {
        return this._none('market.error.tips1');
      }
      // With 999 food the result is 0 but no reason is kept, unlike with none at all.
      return food > 0 ? wholeLots(Math.min(food, this._room)) : this._none('market.error.tips4');
    }
    const room = Formula.getMaxCoin() - money;
    if (room <= 0) {
      return this._none('market.error.tips5');
    }
    const price = this._price;
    // The market limit plays no part here, but the silver must fit: with room for 10,000 and a
    // price of 0.5 the most is 20,000.
    return wholeLots(price > 0 ? Math.min(food, room / price) : food);
  }

  private _purchaseBound(): number {
    const { food, money } = Account.get().role;
    const price = this._price;
    // Barn, purse, limit: the first obstacle found gives the reason.
    const space = Formula.foodUpLimit() - food;
    if (space <= 0) {
      return this._none('market.error.tips3');
    }
    if (money < MIN_BUY_STEP * price) {
      return this._none('market.error.tips2');
    }
    // A price of 0 passes the check above even with an empty purse, and 0 / 0 would turn the bound
    // into NaN.
    const most = price > 0 ? Math.min(space, money / price) : space;
    if (this._type === BACK_MARK) {
      return wholeLots(most);
    }
    return this._room > 0
      ? wholeLots(Math.min(most, this._room))
      : this._none('market.error.tips1');
  }

  private _none(reason: string): 0 {
    this._errMsg = reason;
    return 0;
  }

  /** The silver for one unit of food in this trade. */
  private get _price(): number {
    return priceOfFood(this._type, this._currentPrice);
  }

  /** The silver for the chosen amount. */
  private get _silver(): number {
    return silverForFood(this._type, this._currentPrice, this._count);
  }

  // Display

  private _showTitle(): void {
    // The numbers of the kinds serve as indexes, so TITLE must keep their order.
    this._title.text = getText(TITLE[this._type]);
    this._costTitle.text = getText(isSale(this._type) ? 'market.currGain' : 'market.currCost');
  }

  private _setLimitTextAndBtn(): void {
    const isLimited = !isBlackMarket(this._type);
    if (isSale(this._type)) {
      this._buyText.text = getText('market.sale');
    }
    this._limitTitle.active = isLimited;
    this._limitValue.node.active = isLimited;
    this._limitValue.text = this._room;
  }

  private _updateProgress(): void {
    // Callers cut the count first, so a count above 0 means a bound above 0; a count of 0 is
    // handled apart to avoid 0 / 0.
    const share = this._count === 0 ? 0 : this._count / this._canBuyUpLimit();
    this._slider.progress = share;
    this._progress.progress = share;
    this._showCountAndCost();
  }

  private _showCountAndCost(): void {
    this._countValue.text = this._count;
    this._costValue.text = this._silver;
    this._buy.interactable = this._count > 0;
    this._max.interactable = this._canBuyUpLimit() > 0;
  }

  // Trading

  private _onBuyClick(): void {
    if (this._count < MIN_BUY_STEP) {
      return;
    }
    if (isSale(this._type)) {
      this._checkSell();
    } else {
      this._checkBuy();
    }
    if (this._errMsg) {
      this._tooltip();
    } else {
      // Kept before the call, so that endTrade can name the amount whatever happens to the count
      // until the answer.
      this._asked = this._count;
      this.trade(this._count);
    }
  }

  /** Finds the reason against a purchase; the last one counts. */
  private _checkBuy(): void {
    const { food, money } = Account.get().role;
    // Called for the black market too, as this is what clears the reason of an earlier press.
    const bound = this._canBuyUpLimit();
    if (this._type !== BACK_MARK && this._count > bound) {
      this._errMsg = 'market.error.tips1';
    }
    if (this._silver > money) {
      this._errMsg = 'market.error.tips2';
    }
    if (this._count + food > Formula.foodUpLimit()) {
      this._errMsg = 'market.error.tips3';
    }
  }

  private _checkSell(): void {
    const { food, money } = Account.get().role;
    // The order below decides which reason is told: a full treasury over missing food, and that
    // over the limit.
    const bound = this._canBuyUpLimit();
    if (this._type === SELL && this._count > bound) {
      this._errMsg = 'market.error.tips1';
    }
    if (this._count > food) {
      this._errMsg = 'market.error.tips4';
    }
    if (money + this._silver > Formula.getMaxCoin()) {
      this._errMsg = 'market.error.tips5';
    }
  }
}
