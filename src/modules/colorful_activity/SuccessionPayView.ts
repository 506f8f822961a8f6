/*
 * Runs the panel for payments on several days by joining the offer, which brings the gifts, with
 * the status words of the server, which tell what is paid, drawn and chosen. Either may come
 * first, so the last status is kept and read again when the first offer arrives. The fields are
 * set before anything is drawn, because the rows ask the panel for their state while they are
 * built. A draw only sends a request; its answer changes the fields and redraws.
 */
import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { fillCell } from '@/core/common/fillCell';
import { fillInTurns } from '@/core/common/fillInTurns';
import { pop } from '@/core/common/pop';
import { EventEnum } from '@/core/enum/EventEnum';
import { ACTIVITY_TYPE, HYPER_TEXT_TYPE } from '@/core/enum/TypeEnum';
import { UIManager } from '@/core/manager/UIManager';
import { addCopy, instantiate, Label, Node, prefabRef, RichText, ref, Sprite } from '@/engine';
import { tellRefusal, whenRefused } from '@/modules/activity/com/whenRefused';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { KitSprite } from '@/theme';
import { congratulate } from '@/utils/congratulate';
import { getText } from '@/utils/getText';
import { StringUtil } from '@/utils/StringUtil';
import { ActivityRewards } from './ActivityRewards';
import { ColorfulPanel } from './ColorfulPanel';
import { SuccessionPayBoxRewardView } from './SuccessionPayBoxRewardView';
import { SuccessionPaySuperRewardItemView } from './SuccessionPaySuperRewardItemView';
import { SuccessPayRewardItem } from './SuccessPayRewardItem';

export { ActivityRewards };

/** The bits of the status words: the days paid on, those drawn, and the choice of the great gift. */
const PAID_DAYS = 0xff;
/**
 * Shift to the bit of day 0 in the daily word; day 2 is in bit 18.
 */
const DRAWN_DAYS = 16;
/**
 * Mask for three bits, one for each great gift: 1, 2 and 4 stand for the indices 0, 1 and 2.
 */
const CHOICE = 7;
/**
 * Shift past the choice bits to the one that tells that the great gift is drawn.
 */
const GREAT_DRAWN = 3;
const INK = 0x1a0b07;
/** Number of visible days. */
const IN_VIEW = 5;

/** Gifts for each day on which the player pays, and a great one, of his choice, for all of them. */
export class SuccessionPayView extends ColorfulPanel {
  static readonly ACTIVITY_TYPE = ACTIVITY_TYPE.SUCCESSIVE_RECHARGE_NEW;

  _preSuperRewardItem = prefabRef();
  _preBoxItem = prefabRef();
  _preBoxRewardItem = prefabRef();
  _listItem = prefabRef();

  private _content = ref(RichText, 'header/content');
  private _superQuality = ref(KitSprite, 'header/super/quality');
  private _superIcon = ref(Sprite, 'header/super/icon');
  private _superCount = ref(Label, 'header/super/count');
  private _choose = ref(Node, 'header/choose');
  private _getSuper = ref(Node, 'header/get_super');
  private _superGeted = ref(Node, 'header/super/geted');
  private _superBody = ref(Node, 'header/super_body');
  private _choices = ref(Node, 'header/super_body/frame/body/view/content');
  private _days = ref(Node, 'bottom/rewards/body/view/content');

  private _activityReward: ActivityRewards | null = null;
  private _activityInfo: Answers['S_2_C_ACTIVITY_DAILY_RECHARGE_NEW_INFO'] | null = null;
  private _payTotalDay = 0;
  /**
   * Has entries only for days of the offer, once a status has been read with the offer at hand.
   */
  private readonly _dayDrawRewardStatus = new Map<number, boolean>();
  /** The choice as the server writes it; 0 for none. */
  private _selectIndex = -1;
  /**
   * Index from 0, derived from `_selectIndex`. It is -1 only until the first status; after that no
   * choice gives 0 as well.
   */
  private _superRewardIndex = -1;
  private _isGotSuperReward = false;
  /** Index of the selected choice. */
  private _curIndex = -1;

  override onLoad(): void {
    super.onLoad();
    this.hear(Protocol.S_2_C_ACTIVITY_DAILY_RECHARGE_NEW_INFO, this._s2cDailyRechargeNewInfo);
    this.hear(
      Protocol.S_2_C_ACTIVITY_DAILY_RECHARGE_DRAW_REWARD_NEW,
      this._s2cDailyRechargeDrawRewardNew,
    );
    this.hear(
      Protocol.S_2_C_ACTIVITY_DAILY_RECHARGE_DRAW_REWARD_CHOOSE,
      this._s2cDailyRechargeDrawRewardChoose,
    );
    this.hear(
      Protocol.S_2_C_ACTIVITY_DAILY_RECHARGE_DRAW_REWARD_SUP,
      this._s2cDailyRechargeDrawRewardChoose,
    );
    this.on(EventEnum.ACCOUNT_INFO_UPDATE, this._ask);
    this._ask();
  }

  /** Some servers do not tell by themselves what a payment has changed. */
  private _ask(): void {
    // The daily panel sends the same request with version 0 and hears a different answer.
    this.watch(Protocol.C_2_S_ACTIVITY_DAILY_RECHARGE_INFO, { version: 1 });
  }

  /**
   * Ignores the type that the window passes. The base method must run first, since it sets the
   * `_activityType` that is read next; it also shows the cached offer while a new one is asked
   * for.
   */
  override initData(): void {
    super.initData(SuccessionPayView.ACTIVITY_TYPE);
    const { _activityType: activityType } = this;
    this.watch(Protocol.C_2_S_ACTIVITY_INFO, { activityType });
  }

  /** Number of days with a payment. */
  get activityDay(): number {
    return this._payTotalDay;
  }

  /** Whether the gift of a day is drawn; nothing before the server has told it. */
  getRewardStatusWithDay(day: number): boolean | undefined {
    return this._dayDrawRewardStatus.get(day);
  }

  /** Shows what is in the chest of a day, and draws it after a tap on one that can be opened. */
  onOpenBox(day: number, isClick = false): void {
    if (isClick) {
      ask(
        Protocol.C_2_S_ACTIVITY_DAILY_RECHARGE_DRAW_REWARD_NEW,
        { day },
        Protocol.S_2_C_ACTIVITY_DAILY_RECHARGE_DRAW_REWARD_NEW,
        whenRefused(this._activityType),
      );
    }
    // The gifts take the place of the day rows in the same container, until `_showDayBoxes` clears
    // it again.
    this._days.destroyChildren();
    for (const reward of this._activityReward?.dayRewards.get(day) ?? []) {
      addCopy(this._days, this._preBoxRewardItem, SuccessionPayBoxRewardView).init(reward);
    }
  }

  // The great gift

  _chooseSuperReward(): void {
    // Puts the mark back on the confirmed gift, so a choice that was tapped but not confirmed is
    // forgotten when the list opens again.
    for (const item of this._superItems) {
      item.selected = item.idx === this._superRewardIndex;
    }
    this._curIndex = this._superRewardIndex;
    this._superBody.active = true;
  }

  _closeSuperBody(): void {
    this._superBody.active = false;
  }

  _onSure(): void {
    // Held in a constant, because another tap may change `_curIndex` before the answer comes.
    const wish = this._curIndex;
    if (wish !== -1 && this._isOn()) {
      ask(
        Protocol.C_2_S_ACTIVITY_DAILY_RECHARGE_DRAW_REWARD_CHOOSE,
        { index: wish + 1 },
        Protocol.S_2_C_ACTIVITY_DAILY_RECHARGE_DRAW_REWARD_CHOOSE,
        {
          ...whenRefused(this._activityType),
          onAnswer: ({ daily_info }) => {
            // An answer can still leave the wish unfulfilled. For index 2 the choice bits must be
            // 4, as 4 >> 2 is 1; with 2 the result is 0 and the player reads of the refusal.
            const isChosen = (daily_info & CHOICE) >> wish === 1;
            if (!isChosen) {
              tellRefusal(this._activityType);
            }
          },
        },
      );
    }
  }

  _onGetSuperReward(): void {
    // `_isOn` comes last because it tells the player when the time is over; he should read that
    // only if the gift could otherwise be drawn.
    if (this._canGetSuper && this._superRewardIndex >= 0 && this._isOn()) {
      ask(
        Protocol.C_2_S_ACTIVITY_DAILY_RECHARGE_DRAW_REWARD_SUP,
        {},
        Protocol.S_2_C_ACTIVITY_DAILY_RECHARGE_DRAW_REWARD_SUP,
        whenRefused(this._activityType),
      );
    }
  }

  _goPay(): void {
    Account.get().role.pay.goToPay();
  }

  private readonly _itemSelect = (chosen: SuccessionPaySuperRewardItemView): void => {
    for (const item of this._superItems) {
      item.selected = item === chosen;
    }
    this._curIndex = chosen.idx;
  };

  private get _superItems(): SuccessionPaySuperRewardItemView[] {
    // The empty array drops children that lack the component.
    return this._choices.children.flatMap(
      (node) => node.getComponent(SuccessionPaySuperRewardItemView) ?? [],
    );
  }

  private get _canGetSuper(): boolean {
    // Before the offer is known the number of days is infinite, so the great gift cannot be drawn
    // early.
    const days = this._activityReward?.dayRewards.size ?? Infinity;
    return this._payTotalDay >= days && !this._isGotSuperReward;
  }

  // Display

  protected override _show(): void {
    const info = Account.get().role.activity.getActivityInfo(SuccessionPayView.ACTIVITY_TYPE);
    if (!info) {
      return;
    }
    // Must be read before the next line replaces the offer.
    const isNew = this._activityReward === null;
    this._activityReward = new ActivityRewards(info);
    const { minPayGold, dayRewards } = this._activityReward;
    const rule = getText('continue.charge.text3', minPayGold, dayRewards.size);
    this._content.text = StringUtil.richOutLine(rule, INK, 4);
    this._generateSuperRewards();
    if (isNew && this._activityInfo) {
      // The state may come before the offer that it belongs to.
      this._showStatus(this._activityInfo);
    } else if (this._activityInfo) {
      // The fields have already been read from the status, so a later offer only needs new rows.
      this._showDayBoxes();
    }
  }

  /**
   * The inherited clock reads this getter every second, so the prefix stays in place.
   */
  protected override get _timeLeft(): string {
    return `${getText('continue.charge.text32')}  ${super._timeLeft}`;
  }

  private _generateSuperRewards(): void {
    // The choices are built once; later changes of the mark go through `_chooseSuperReward` and
    // `_itemSelect`.
    if (this._choices.children.length > 0) {
      return;
    }
    for (const [index, reward] of this._activityReward?.superRewards.entries() ?? []) {
      const node = instantiate(this._preSuperRewardItem);
      const item = node.getComponent(SuccessionPaySuperRewardItemView);
      const isCurrent = index === this._superRewardIndex;
      this._choices.addChild(node);
      item?.init(reward, isCurrent, index);
      if (isCurrent) {
        this._curIndex = index;
      }
      node.on('touch-start', () => item && this._itemSelect(item), this);
    }
  }

  private _showDayBoxes(): void {
    const rewards = this._activityReward;
    this._days.destroyChildren();
    if (rewards) {
      // Each row gets the offer that was current at the start, but the `_activityInfo` of the
      // moment in which it is made.
      fillInTurns(this, [...rewards.dayRewards.keys()], IN_VIEW, (day) => {
        addCopy(this._days, this._listItem, SuccessPayRewardItem).init(
          this,
          rewards,
          this._activityInfo,
          day,
        );
      });
    }
  }

  private _showSuperSelectedReward(): void {
    const reward = this._activityReward?.getSuperRewardsByIndex(this._superRewardIndex);
    // The index alone is not enough: it is 0 both for the first gift and for no choice, and only
    // `_selectIndex` tells them apart.
    if (reward && this._selectIndex > 0) {
      fillCell(this._superQuality, this._superIcon, this._superCount, reward);
    }
  }

  // Messages of the server

  private _s2cDailyRechargeNewInfo(info: Answers['S_2_C_ACTIVITY_DAILY_RECHARGE_NEW_INFO']): void {
    this._activityInfo = info;
    this._showStatus(info);
  }

  private _showStatus({
    daily_recharge_info,
    daily_super_recharge_info,
  }: Answers['S_2_C_ACTIVITY_DAILY_RECHARGE_NEW_INFO']): void {
    // Both words are read before the display below. `_canGetSuper` needs the drawn flag and the
    // number of paid days, and the rows need the status by day.
    this._parseSuperDrawStatus(daily_super_recharge_info);
    this._parseDayDrawRewardStatus(daily_recharge_info);
    // The low byte is a count, not one bit per day: 0x00050003 means 3 paid days, with the days 0
    // and 2 drawn.
    this._payTotalDay = daily_recharge_info & PAID_DAYS;
    this._showSuperSelectedReward();
    this._getSuper.active = this._canGetSuper;
    this._showDayBoxes();
  }

  private _s2cDailyRechargeDrawRewardNew({
    day,
    daily_info,
  }: Answers['S_2_C_ACTIVITY_DAILY_RECHARGE_DRAW_REWARD_NEW']): void {
    this._parseDayDrawRewardStatus(daily_info);
    this._showDayBoxes();
    // Looks for the new row by its position, which equals the day when the offer numbers its days
    // from 0 without gaps. If there is no row at that place, nothing celebrates.
    this._days.children[day]?.getComponent(SuccessPayRewardItem)?.celebrate();
    const rewards = this._activityReward?.dayRewards.get(day) ?? [];
    if (rewards.length > 0) {
      const texts = rewards.map(({ desc }) => desc);
      UIManager.instance.showHyperText(texts, HYPER_TEXT_TYPE.GET_REWAED);
    }
  }

  /** Answers both the choice and the draw of the great gift. */
  private _s2cDailyRechargeDrawRewardChoose({
    daily_info,
  }: Answers['S_2_C_ACTIVITY_DAILY_RECHARGE_DRAW_REWARD_CHOOSE']): void {
    this._parseSuperDrawStatus(daily_info);
    this._superBody.active = false;
    this._showSuperSelectedReward();
    // Tells the two answers apart: after a mere choice the drawn bit is not set, and only the
    // picture of the gift changes.
    if (this._isGotSuperReward) {
      this._getSuper.active = false;
      this._superGeted.active = true;
      pop(this._superGeted);
      const reward = this._activityReward?.getSuperRewardsByIndex(this._superRewardIndex);
      if (reward) {
        congratulate(reward.desc);
      }
    }
  }

  /**
   * The word 12 is 8 + 4: the gift is drawn and the choice bits are 4. `clz32(4)` is 29, so the
   * index is 31 - 29 = 2. For no choice `clz32(0)` is 32, and the -1 that results is raised to 0.
   */
  private _parseSuperDrawStatus(word: number): void {
    this._isGotSuperReward = word >> GREAT_DRAWN === 1;
    this._choose.active = !this._isGotSuperReward;
    this._selectIndex = word & CHOICE;
    this._superRewardIndex = Math.max(0, 31 - Math.clz32(this._selectIndex));
  }

  /**
   * The days of the offer decide which bits are read. Without an offer nothing is stored, which is
   * why `_show` reads the kept status again when the first one arrives.
   */
  private _parseDayDrawRewardStatus(word: number): void {
    for (const day of this._activityReward?.dayRewards.keys() ?? []) {
      this._dayDrawRewardStatus.set(day, ((word >> (DRAWN_DAYS + day)) & 1) === 1);
    }
  }
}
