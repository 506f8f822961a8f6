/*
 * Joins a list of goods, the details of the selected one and the player's balance. A selection
 * event redraws the details from the list's selectGood, and a tap on the button hands the chosen
 * row to exchangeBack if its limit allows. No request is sent from here; the success event redraws
 * the details and pops them.
 */
import { Competition } from '@/cache/competition/Competition';
import { VexaPath } from '@/config/VexaPath';
import { countTo } from '@/core/common/countTo';
import { pop } from '@/core/common/pop';
import { UIItem } from '@/core/common/UIItem';
import { EventEnum } from '@/core/enum/EventEnum';
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { Button, Label, Picture, ref } from '@/engine';
import { getText } from '@/utils/getText';
import { warn } from '@/utils/warn';
import { CompetitionExLimit, type ExchangeRow } from './ExchangeGood';
import { ExchangeGoodShow } from './ExchangeGoodShow';
import { type ExchangeGoods, ExchangeList } from './ExchangeList';

/** Exchange for the competition's currency: the list of goods with the selected one beside it. */
export class CompetitionExchange extends UIItem {
  private _list = ref(ExchangeList, 'list/competition_exchange_list');
  private _show = ref(ExchangeGoodShow, 'good');
  private _owned = ref(Label, 'owned');
  private _price = ref(Label, 'price');
  private _coins = [ref(Picture, 'owned_coin'), ref(Picture, 'price_coin')];
  private _times = ref(Label, 'times');
  private _button = ref(Button, 'exchange');

  /** Runs when the player wants something that he may have. */
  exchangeBack: ((row: ExchangeRow) => void) | null = null;

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.COMPETITION_ON_GOOD_SELECT, this._showGood);
    this.on(EventEnum.COMPETITION_ON_EXCHANGE_SUCCESS, this._onSuccess);
    this.on(EventEnum.COMPETITION_ON_POINTS, this._showPoints);
    this._showPoints();
  }

  override init(goods?: ExchangeGoods): void {
    this._list.init(goods);
    this._showGood();
  }

  refresh(): void {
    this._list.refresh();
    this._showGood();
    this._showPoints();
  }

  private _showPoints(): void {
    const { points, curActivityType } = Competition.instance;
    // The activity decides the currency: FULL_CUP_MATCHPOINT pays with integral, any other type
    // with point. The coin pictures and the balance below must follow the same choice.
    const isLocal = curActivityType === ACTIVITY_TYPE.FULL_CUP_MATCHPOINT;
    for (const coin of this._coins) {
      coin.path = `${VexaPath.IMAGES_UI}Competition/a1065_1${isLocal ? '' : '_1'}`;
    }
    countTo(this._owned, (isLocal ? points?.integral : points?.point) ?? 0);
  }

  private _showGood(): void {
    const good = this._list.selectGood;
    const row = good?.data;
    // Without a selected row the button is locked, and the price and times keep their last texts
    // because the block below is skipped.
    this._button.interactable = row !== undefined && row !== null;
    if (good && row) {
      this._show.refresh(good);
      this._price.text = row.price;
      // An entry must match both levelKey and index, since goods may share one of the two. No
      // entry, or no history yet, counts as 0.
      const made = Competition.instance
        .getExchangeHistroy()
        ?.itemInfo.find(({ ident, index }) => ident === row.levelKey && index === row.index);
      this._times.text = getText('competition.exchange.times', made?.num ?? 0);
    }
  }

  private _onSuccess(): void {
    this._showGood();
    pop(this._show.node);
  }

  onExchange(): void {
    const good = this._list.selectGood;
    const row = good?.data;
    if (!good || !row) {
      return;
    }
    // A good whose limit is not OK leaves the button enabled, so that a tap can tell the reason:
    // the limit's value ends the text key.
    if (good.exLimit === CompetitionExLimit.OK) {
      this.exchangeBack?.(row);
    } else {
      warn(`competition.exchange.limit.${good.exLimit}`);
    }
  }
}
