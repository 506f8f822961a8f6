/*
 * Runs the shop page where arena points buy goods. The points, the count of exchanges and the list
 * of exchanged generals come from the server, and the handlers that store them redraw what depends
 * on them. The inherited selection decides which goods the button is about: _describe shows them,
 * _refreshButton judges them and onExchange buys them. A purchase goes through _exchange to the
 * server, and its answer brings the new balance, so points are not subtracted here. The listeners
 * are set in onLoad, before start hands over the queries they answer.
 */
import { Account } from '@/cache/account/Account';
import type { Payload } from '@/cache/EventCenter';
import { ask, warnIfRefused } from '@/core/common/ask';
import { pop } from '@/core/common/pop';
import { EventEnum } from '@/core/enum/EventEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { INSIGHT_LIMIT_LEVEL } from '@/modules/general/com/GeneralInfoUI';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { maxExchanges } from '@/rules/arenaShop';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { MessageBox } from '@/utils/MessageBox';
import { StringUtil } from '@/utils/StringUtil';
import { ArenaExchangeShopView, type ShopCategory } from './ArenaExchangeShopView';
import type { ArenaShopGoodsItemView } from './ArenaShopGoodsItemView';
import { goodsOfArena } from './exchangeGoods';
import { factsOfArenaGoods } from './goodsFacts';

const GREEN = 0x00ff6c;
/** The shop of the local arena, which everybody uses. */
const SHOP_TYPE = 1;
/** Level from which generals of the higher qualities can gain insight. */
const PURPLE_LEVEL = 230;
/**
 * Highest quality that the early stage lets through: 4 passes the test in canGainInsight, 5 does
 * not.
 */
const TOP_QUALITY = 4;

/** The shop for arena points: a few exchanges each day, and each general once. */
export class IntegralShopView extends ArenaExchangeShopView {
  override readonly isIntegralShop = true;
  override readonly currency = Kind.ARENA_INTEGRAL;

  /**
   * Read once in onLoad from the VIP level; the tests expect 5 exchanges at VIP 12 and 8 at VIP
   * 13.
   */
  private _max = 0;
  private _times = 0;
  private _points = 0;
  /**
   * Idents of generals, replaced as a whole by _onGenerals; empty until the first answer, so no
   * general counts as taken before it.
   */
  private _exchangedGenerals: readonly number[] = [];
  /** Goods requested last, until they are bought. */
  private _wanted: ArenaShopGoodsItemView | null = null;

  override onLoad(): void {
    super.onLoad();
    this._max = maxExchanges(Account.get().role.vipLevel);
    // The points are still 0 here, so the button starts off until _refreshButton finds the price
    // covered.
    this._btnExchange.interactable = false;
    this.on(EventEnum.ARENA_INTEGRAL_LOAD_SUCCESS, this._onPoints);
    this.hear(Protocol.S_2_C_ATHLETICS_EXCHANGE_ITEM, this._onExchanged);
    this.hear(Protocol.S_2_C_ATHLETICS_GET_EXCHANGED_GENERAL, this._onGenerals);
  }

  override start(): void {
    // After a lost link the numbers tell whether the last exchange was made.
    this.watch(Protocol.C_2_S_ATHLETICS_GET_INTEGRAL);
    this.watch(Protocol.C_2_S_ATHLETICS_GET_EXCHANGED_GENERAL);
    super.start();
    this._balanceType.text = getText('athletics.exchange.text2');
    this._showTimes();
  }

  /** Categories of goods; those within the player's level come first. */
  protected override _categories(): ShopCategory[] {
    // The spread gives an array that can be filtered twice, and both filters keep the order of the
    // table. With a player of level 50 and rows for 1, 40 and 60, the rows of 1 and 40 merge into
    // the first category, while 60 gets one of its own.
    const levels = [...StaticData.instance.arenaShopItem.goods];
    const open = levels.filter(([level]) => level <= this._level);
    const later = levels.filter(([level]) => level > this._level);
    const title = getText('athletics.exchange.text9');
    return [
      { title, kind: 0, goods: open.flatMap(([, rows]) => rows.map(goodsOfArena)) },
      ...later.map(([level, rows]) => {
        // These goods can be looked at and chosen, but their openLevel keeps the button off.
        return {
          title: getText('dailyactive.text14', level),
          kind: 0,
          goods: rows.map(goodsOfArena),
        };
      }),
    ];
  }

  /**
   * Goods other than generals are never taken, so they can be bought again while points and count
   * last. The comparison uses the general's own ident, not the resourceId that the request
   * carries.
   */
  override isTaken({ resourceType, general }: ArenaShopGoodsItemView): boolean {
    const isGeneral = resourceType === Kind.GENERAL && general !== null;
    return isGeneral && this._exchangedGenerals.includes(general.ident);
  }

  protected override _describe(cell: ArenaShopGoodsItemView): void {
    this._showProperty(cell, factsOfArenaGoods(cell));
    this._insight.active = canGainInsight(cell);
    this._price.text = cell.resourceCost;
    this._refreshButton();
  }

  /**
   * The used-up count is left out on purpose of the four conditions: the button stays lit, and the
   * click in onExchange tells the player why nothing happens. With a price of 120, 119 points keep
   * it off and 120 turn it on.
   */
  private _refreshButton(): void {
    const { _cell: cell } = this;
    this._btnExchange.interactable =
      cell !== null &&
      !this.isTaken(cell) &&
      this._level >= cell.openLevel &&
      this._points >= cell.resourceCost;
  }

  private _showTimes(): void {
    const count = StringUtil.rich(`${this._times}/${this._max}`, GREEN);
    this._exchangeTimes.text = getText('athletics.exchange.text5') + count;
  }

  private _showState(): void {
    this._showBalance(this._points);
    this._showTimes();
    this._refreshButton();
  }

  override onExchange(): void {
    const { _cell: cell } = this;
    if (!cell) {
      return;
    }
    const { general, resourceCost } = cell;
    // Points are checked before the count, so a player who lacks both hears about the points.
    if (resourceCost > this._points) {
      inform('athletics.exchange.text12');
    } else if (this._times >= this._max) {
      inform('athletics.exchange.text11');
    } else if (general) {
      const question = getText('athletics.res.text44', resourceCost, general.name);
      // The callback holds the cell that the question named, so a later selection does not change
      // what is bought.
      MessageBox.Show(question, '', () => this._exchange(cell));
    } else {
      this._exchange(cell);
    }
  }

  private _exchange(cell: ArenaShopGoodsItemView): void {
    // The handler of the answer reads no item from it, so the cell is remembered here for the
    // thanks.
    this._wanted = cell;
    // A refusal has no answer of its own: the server sends the points instead of the exchange.
    // Points followed by the exchange answer still count as a success, as the tests show.
    ask(
      Protocol.C_2_S_ATHLETICS_EXCHANGE_ITEM,
      {
        item_id: cell.resourceId,
        shop_type: SHOP_TYPE,
      },
      Protocol.S_2_C_ATHLETICS_EXCHANGE_ITEM,
      {
        refusal: Protocol.S_2_C_ATHLETICS_GET_INTEGRAL,
        onRefusal: warnIfRefused('etched.zhuzao.text28'),
      },
    );
  }

  // Answers

  private _onExchanged({ integral }: Answers['S_2_C_ATHLETICS_EXCHANGE_ITEM']): void {
    this._points = integral;
    this._times++;
    this._showState();
    inform('etched.zhuzao.text27');
    if (this._wanted) {
      pop(this._wanted.node);
      this._speech.text = getText('arena.shop.thanks', this._wanted.resource.name);
      this._wanted = null;
    }
    // The exchange answer does not say which generals are gone, so the list is asked for again,
    // whatever was bought.
    Connection.get().send(Protocol.C_2_S_ATHLETICS_GET_EXCHANGED_GENERAL);
  }

  private _onPoints({
    integral,
    exchange_times,
  }: Payload<EventEnum.ARENA_INTEGRAL_LOAD_SUCCESS>): void {
    this._points = integral;
    this._times = exchange_times;
    this._showState();
  }

  private _onGenerals({ ids }: Answers['S_2_C_ATHLETICS_GET_EXCHANGED_GENERAL']): void {
    // The list must be replaced before the button is refreshed, because isTaken reads it.
    this._exchangedGenerals = ids;
    for (const cell of this._cells) {
      if (cell.resourceType === Kind.GENERAL) {
        cell.checkIconMaterial();
      }
    }
    this._refreshButton();
  }
}

/** Whether insight can turn a general into a better one. */
function canGainInsight({ general, resource }: ArenaShopGoodsItemView): boolean {
  const { level, purpleGeneralStatus } = Account.get().role;
  if (level < INSIGHT_LIMIT_LEVEL) {
    return false;
  }
  // Either condition alone holds the higher qualities back. At level 229 a general of quality 5 is
  // refused; at 230 with a status of 0 he goes on to the last check.
  const isEarly = purpleGeneralStatus !== 0 || level < PURPLE_LEVEL;
  if (isEarly && (resource.qualityType ?? 0) > TOP_QUALITY) {
    return false;
  }
  // Goods without a general end here as false, and so does a general whose nextId is 0.
  return general !== null && general.nextId > 0;
}
