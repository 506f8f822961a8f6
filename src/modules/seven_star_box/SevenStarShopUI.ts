/*
 * Sells goods for points and counts down to their next renewal. The server's info answer brings
 * points, paid refreshes and goods; the list is rebuilt from it only when the goods differ, and a
 * rebuild drops the selection. Buying and refreshing both check the points here first, then ask
 * the player, and send their request when he agrees. The list, the picked index and the points are
 * shared by these steps, and a purchase is followed by a new info request because its answer lacks
 * the points.
 */
import { Account } from '@/cache/account/Account';
import { countTo } from '@/core/common/countTo';
import { LiveView } from '@/core/common/LiveView';
import { pop } from '@/core/common/pop';
import { ConsumeTipEnum } from '@/core/enum/ConsumeTipEnum';
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { addCopy, Button, Label, Node, prefabRef, RichText, ref } from '@/engine';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { Protocol_SevenStarShopItem } from '@/network/protocol/ProtocolShopItem';
import { priceOfRenewal, RENEWALS } from '@/rules/sevenStars';
import { getActivityCostData } from '@/static_data/costInfo';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { MessageBox, MessageBoxOption } from '@/utils/MessageBox';
import { warn } from '@/utils/warn';
import { SevenStarShopItem } from './SevenStarShopItem';

/**
 * In seconds, like the renewal times, which count from midnight.
 */
const DAY = 86_400;
/** Seconds before a renewal at which the goods are requested, and until they are requested again. */
const SOON = 1;
/**
 * With a renewal at 9:30:00 the requests go out at about 9:29:59 and 9:30:02.
 */
const CERTAIN = 3;

/** Shop that takes the points of the dial. */
export class SevenStarShopUI extends LiveView {
  protected readonly _question = Protocol.C_2_S_SEVENSTAR_SHOP_INFO;
  protected readonly _news = Protocol.S_2_C_SEVENSTAR_SHOP_INFO;
  protected readonly _refusal = 'shop.changed';

  _rewardItem = prefabRef();

  private _content = ref(Node, 'panel/goods');
  private _lbTimeDown = ref(RichText, 'panel/timeDown');
  private _score = ref(Label, 'panel/score');
  private _btnSure = ref(Button, 'panel/btnSure');
  private _btnRefresh = ref(Label, 'panel/btnRefresh/label');

  private _myScore = 0;
  /** Index of the picked goods; -1 for none. */
  private _chooseId = -1;
  /** Number of paid refreshes today. */
  private _refreshNum = 0;
  private _itemList: readonly Protocol_SevenStarShopItem[] = [];
  /** Real time of the next renewal, in milliseconds since 1970. */
  private _renewal = 0;

  override onLoad(): void {
    super.onLoad();
    this.hear(Protocol.S_2_C_SEVENSTAR_SHOP_INFO, this._s2cShopInfo);
    this.hear(Protocol.S_2_C_SEVENSTAR_SHOP_BUY, this._s2cBuySucess);
    // The dial may go on turning behind the shop, and win points.
    this.hear(Protocol.S_2_C_ACTIVITY_ROTARY_DRAW_THIRD, () => this._ask());
    // The list is still empty here, so this clears the goods and disables the buy button until the
    // first answer arrives.
    this._updateItems();
    this._ask();
    this._startTimeDown();
  }

  /** Values of an entry after the first one: price, kind, id and number. */
  private _rowOf(id: number): readonly number[] | undefined {
    // Gives undefined when the activity has no entry for the id; callers then leave that item out
    // or stop.
    const { activity } = Account.get().role;
    return activity.getActivityInfo(ACTIVITY_TYPE.SEVENSTAR_EXCHANGE)?.[id];
  }

  private get _items(): SevenStarShopItem[] {
    return this._content.getComponentsInChildren(SevenStarShopItem);
  }

  // Goods

  private _s2cShopInfo({ integral, buyTimes, items }: Answers['S_2_C_SEVENSTAR_SHOP_INFO']): void {
    // Has to be compared before _itemList is replaced below. If nothing differs, the nodes and the
    // player's selection stay, while points and refresh price are updated all the same.
    const isSame = describe(items) === describe(this._itemList);
    this._myScore = integral;
    this._refreshNum = buyTimes;
    this._itemList = items;
    countTo(this._score, integral);
    this._btnRefresh.text = getText('sevenstar.shop.renew', priceOfRenewal(buyTimes));
    if (!isSame) {
      this._updateItems();
    }
  }

  /** Shows the goods and drops the selection, since its place may hold others now. */
  private _updateItems(): void {
    this._choose(-1);
    this._content.destroyChildren();
    // The place is the index in _itemList, even if an entry without a row is skipped. It can
    // therefore differ from the position among the child nodes, and items are looked up by
    // subIdex.
    for (const [place, { id, isBuy }] of this._itemList.entries()) {
      const row = this._rowOf(id);
      if (row) {
        addCopy(this._content, this._rewardItem, SevenStarShopItem).initData(
          row,
          place,
          isBuy,
          this._changeIndex,
        );
      }
    }
  }

  /**
   * An arrow function, because the items store it and call it as their own member, which would
   * otherwise change what "this" means.
   */
  private readonly _changeIndex = (place: number): void => this._choose(place);

  private _choose(place: number): void {
    this._chooseId = place;
    this._btnSure.interactable = place >= 0;
    for (const item of this._items) {
      item._isSelect(item.subIdex === place);
    }
  }

  onSure(): void {
    // With nothing picked the index is -1, which yields undefined and ends the method below.
    const item = this._itemList[this._chooseId];
    const row = item && this._rowOf(item.id);
    if (!row) {
      return;
    }
    // A row [0, 50, 1, 0, 5] gives the price 50 and the goods [1, 0, 5].
    const [, price, ...gift] = row;
    // Points equal to the price are enough.
    if (price > this._myScore) {
      warn('rich.label.goldNotEnough');
      return;
    }
    const { name, num } = getActivityCostData(gift);
    const question = getText('sevenstar.box.help.tip.17', price, `${name}*${num}`);
    const option = new MessageBoxOption(question);
    option.consumeTip = ConsumeTipEnum.INTEGRAL_SHOP_BUY_TIPS;
    // Holds the item that the question was about, so its id is sent even if the list changes
    // before the player answers.
    option.success = () =>
      this._want(
        Protocol.C_2_S_SEVENSTAR_SHOP_BUY,
        { id: item.id },
        Protocol.S_2_C_SEVENSTAR_SHOP_BUY,
      );
    MessageBox.Show(option);
  }

  private _s2cBuySucess({ id }: Answers['S_2_C_SEVENSTAR_SHOP_BUY']): void {
    inform('city.shape.text15');
    const place = this._itemList.findIndex((item) => item.id === id);
    if (place >= 0) {
      // Marking the entry here makes the next info answer equal to the list if it reports the same
      // sale, so the goods are not built a second time.
      this._itemList[place].isBuy = 1;
    }
    this._updateItems();
    // Searched after the rebuild, since the animation has to run on the new node. An unknown id
    // leaves place at -1, which no item has.
    const bought = this._items.find(({ subIdex }) => subIdex === place);
    if (bought) {
      pop(bought.node);
    }
    // The answer does not contain the remaining points.
    this._ask();
  }

  onRefresh(): void {
    const price = priceOfRenewal(this._refreshNum);
    if (price > this._myScore) {
      warn('rich.label.goldNotEnough');
      return;
    }
    const option = new MessageBoxOption(getText('sevenstar.box.help.tip.16', price));
    option.consumeTip = ConsumeTipEnum.INTEGRAL_SHOP_REFRESH_TIPS;
    // The answer is the ordinary shop info, so _s2cShopInfo brings in the new goods, points and
    // price.
    option.success = () =>
      this._want(Protocol.C_2_S_SEVENSTAR_SHOP_REFRESH, {}, Protocol.S_2_C_SEVENSTAR_SHOP_INFO);
    MessageBox.Show(option);
  }

  /** Updates the points on the dial's page when the shop closes. */
  onCancel(): void {
    const activityType = ACTIVITY_TYPE.SEVENSTAR_SPIN;
    Connection.get().send(Protocol.C_2_S_ACTIVITY_ROTARY_DRAW_LOAD, { activityType });
    this.disposeSelf();
  }

  // Countdown to the next goods

  private _startTimeDown(after = Date.now()): void {
    // Midnight in the device's local time, in milliseconds.
    const midnight = new Date(after).setHours(0, 0, 0, 0);
    // The first renewal of tomorrow is appended so that a time after the last one of today still
    // finds a successor: at 21:00 that is 9:30 the next morning.
    const times = [...RENEWALS, RENEWALS[0] + DAY].map((time) => midnight + time * 1000);
    this._renewal = times.find((time) => time > after) ?? after;
    // The countdown restarts itself for each renewal, so the old timer has to go first or ticks
    // would pile up.
    this._lbTimeDown.unscheduleAll();
    this._lbTimeDown.schedule(this._scheduleCallback, 1);
    this._scheduleCallback();
  }

  private readonly _scheduleCallback = (): void => {
    // Rounded up, so 1.2 seconds left still count as 2 and the request waits for the next tick.
    const left = Math.ceil((this._renewal - Date.now()) / 1000);
    const time = DateTimeUtil.downTime(left);
    this._lbTimeDown.text = getText('sevenstar.box.help.tip.15', time);
    if (left <= SOON) {
      this._ask();
      // Scheduled on the view and not on the label, whose timers are cleared by the restart below.
      this.scheduleOnce(() => this._ask(), CERTAIN);
      // Starts from the renewal itself, which is still up to a second ahead. Starting from the
      // present time would find the same renewal again and recurse without end.
      this._startTimeDown(Math.max(this._renewal, Date.now()));
    }
  };
}

/**
 * Two goods that are unsold give "1:0,2:0". Order, id and sale state count; other fields of an
 * entry do not.
 */
const describe = (items: readonly Protocol_SevenStarShopItem[]): string =>
  items.map(({ id, isBuy }) => `${id}:${isBuy}`).join();
