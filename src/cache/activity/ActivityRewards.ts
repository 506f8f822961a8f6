/*
 * Follows several kinds of rewards from the moment they are due until they are taken. Index
 * messages store the next reward of a kind in _due; the OK messages tell the player what he got
 * and, for staying online or having been away, remove that record. The daily login, the seven days
 * and the first payments take their offers from ActivityRecords, so their methods must cope with
 * an offer that isn't there yet or has been removed. Panels read the state through the getters and
 * learn of changes by events.
 */
import { Account } from '@/cache/account/Account';
import { KeepAlive } from '@/cache/connection/KeepAlive';
import { EventCenter } from '@/cache/EventCenter';
import { HyperTextData } from '@/core/common/HyperTextData';
import { EventEnum } from '@/core/enum/EventEnum';
import {
  ACTIVITY_TYPE,
  HYPER_TEXT_TYPE,
  REWARD_GOODS_TYPE as Kind,
  REWARD_DIALOG_TYPE,
  RechargeGiftEnum,
  SEVEN_LOGIN_REWARD,
} from '@/core/enum/TypeEnum';
import { UIManager } from '@/core/manager/UIManager';
import { clock } from '@/engine';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { getActivityCostData, getCostInfo } from '@/static_data/costInfo';
import { RewardData } from '@/static_data/RewardData';
import type { RewardRow } from '@/static_data/RewardRow';
import { StaticData } from '@/static_data/StaticData';
import { VipLimitData } from '@/static_data/VipLimitData';
import { getText } from '@/utils/getText';
import { type ActivityDay, ActivityRecords } from './ActivityRecords';

const { UN_GIFT, FIRST_GIFT, FIRST_GIFT_REWARD, SUPER_GIFT } = RechargeGiftEnum;
const { ONCE, ONLINE, OFFLINE, FIRSTPAY } = REWARD_DIALOG_TYPE;

/** The rewards for staying online end with this one. */
const LAST_ONLINE = 20;
/** Kinds whose rows of the login reward name a thing in place of a level. */
const NAMED_KINDS: ReadonlySet<Kind> = new Set([
  Kind.EQUIPMENT,
  Kind.MATERIAL,
  Kind.DRAWING,
  Kind.RARE,
  Kind.REINFORCED,
]);

type RewardIndex = Answers['S_2_C_ONLINE_REWARD_INDEX'];
type LoginDay = Answers['S_2_C_SEVEN_DAYS_LOGIN_REWARD_INFO']['dayData'][number];

/** The rewards that come back: for the first days, for staying, for having been away, for logging in and for paying. */
export abstract class ActivityRewards extends ActivityRecords {
  private _loginDay = 0;
  private _getDayNum = 0;
  /**
   * Moves from UN_GIFT to FIRST_GIFT when enough is paid, to FIRST_GIFT_REWARD when that gift is
   * taken, and then to SUPER_GIFT. Each move checks the state before it, so no step is skipped.
   */
  protected _firstPayReward = UN_GIFT;
  /** Next reward of each kind. */
  private readonly _due = new Map<REWARD_DIALOG_TYPE, RewardIndex>();
  /** Last announced or taken reward for the first days. */
  private _onceRewardId = 0;
  /**
   * The position in this list matters: entry n belongs to reward n of sevenDayRewards.
   */
  private _sevenDayLoginDays: LoginDay[] = [];

  constructor() {
    super();
    this.hear(Protocol.S_2_C_ONLINE_REWARD_INDEX, this._s2cOnlineRewardIndex);
    this.hear(Protocol.S_2_C_ONLINE_REWARD_OK, this._s2cOnlineRewardOk);
    this.hear(Protocol.S_2_C_ACTIVITY_DAILY_REWARD_DRAW, this._s2cActivityLoginAward);
    this.hear(Protocol.S_2_C_ACTIVITY_NEW_LOGIN_DAY_INFO, this._s2cActivityNewLoginDayInfo);
    this.hear(Protocol.S_2_C_SEVEN_DAYS_LOGIN_REWARD_INFO, this._s2cSevenDaysLoginInfo);
    this.hear(Protocol.S_2_C_GET_SEVEN_DAYS_LOGIN_REWARD, this._s2cSevenDaysLoginGetReward);
    this.on(EventEnum.RELOGIN_SUCCESS, this._onRelogin);
  }

  getOnlineRewardIndexData(type: REWARD_DIALOG_TYPE): RewardIndex | undefined {
    return this._due.get(type);
  }

  delOnlineRewardIndexData(type: REWARD_DIALOG_TYPE): void {
    this._due.delete(type);
  }

  /** An answer may have been lost with the link: the server now tells again what is still due. */
  private _onRelogin(): void {
    // This drops the records of all kinds, so the checks that need one fail until the server sends
    // it again.
    this._due.clear();
    EventCenter.instance.emit(EventEnum.MENU_BTN_OFFLINE_REWARD);
  }

  private _s2cOnlineRewardIndex(record: RewardIndex): void {
    // The record for staying online is stored as a copy whose time runs down by itself. It must be
    // stored before the events below, as listeners may ask for it.
    this._due.set(record.rewardType, record.rewardType === ONLINE ? countDown(record) : record);
    if (record.rewardType === ONCE) {
      this._onceRewardId = record.ident;
      // The answer brings the login day and the taken days, which _s2cActivityNewLoginDayInfo
      // stores.
      Connection.get().send(Protocol.C_2_S_ACTIVITY_DAILY_NEW_LOGIN_INFO);
    } else if (record.rewardType === ONLINE) {
      EventCenter.instance.emit(EventEnum.MENU_BTN_ONLINE_REWARD);
    } else if (record.rewardType === OFFLINE) {
      EventCenter.instance.emit(EventEnum.MENU_BTN_OFFLINE_REWARD);
    }
  }

  /**
   * Picks the handler by kind, and a kind without a case is ignored. For FIRSTPAY the ident isn't
   * used, while for the super gift it becomes the new state itself.
   */
  private _s2cOnlineRewardOk({ rewardType, ident }: Answers['S_2_C_ONLINE_REWARD_OK']): void {
    switch (rewardType) {
      case ONCE:
        this._onOnceReward(ident);
        break;
      case ONLINE:
        this._onOnlineReward(ident);
        break;
      case OFFLINE:
        this._onOfflineReward(ident);
        break;
      case FIRSTPAY:
        this._onFirstPayGift(FIRST_GIFT_REWARD);
        break;
      case REWARD_DIALOG_TYPE.SUPER_GIFT:
        this._onFirstPayGift(ident);
    }
  }

  // The first days

  get loginDay(): number {
    return this._loginDay;
  }

  /** Number of taken rewards for the first days. */
  get getDayNum(): number {
    return this._getDayNum;
  }

  /**
   * Without a record for ONCE this is false whatever the days say, as after a new login until the
   * server has announced the reward again.
   */
  checkShowOnceReward(): boolean {
    return (
      this._due.has(ONCE) &&
      this._getDayNum <= onceRewardCount() &&
      this._loginDay >= this._getDayNum
    );
  }

  private _onOnceReward(ident: number): void {
    // An ident below the last one known tells the player nothing.
    if (this._onceRewardId <= ident) {
      const row = StaticData.instance.onlineRewardJson.getAllSevenDayData()[ident];
      // An ident without a row leaves every field as it was.
      if (!row) {
        return;
      }
      tellRewards(row.Reward);
      // Compares the number from before this reward, as it is raised only below.
      if (this._getDayNum < onceRewardCount()) {
        Connection.get().send(Protocol.C_2_S_ONLINE_REWARD_BETA_INDEX);
      }
      // After the last one the server has no other to announce, and may not tell the days again.
      this._getDayNum = Math.max(this._getDayNum, ident);
      EventCenter.instance.emit(EventEnum.SEVEN_DAY_UPDATE);
    }
    this._onceRewardId = ident;
  }

  private _s2cActivityNewLoginDayInfo({
    loginDay,
    days,
  }: Answers['S_2_C_ACTIVITY_NEW_LOGIN_DAY_INFO']): void {
    this._loginDay = loginDay;
    // The number of entries counts, not what they contain, and it replaces the number that
    // _onOnceReward has worked out.
    this._getDayNum = days.length;
    EventCenter.instance.emit(EventEnum.SEVEN_DAY_UPDATE);
  }

  // Staying online, and having been away

  private _onOnlineReward(ident: number): void {
    const rewards = StaticData.instance.onlineRewardJson.getOnlineRewardsById(ident);
    if (!rewards) {
      return;
    }
    tellRewards(rewards);
    // Removed before the next one is asked for, so that nobody reads the record of a reward
    // already taken.
    this._due.delete(ONLINE);
    // Rewards up to 19 ask for the next one. Number 20 ends the row and hides the button.
    if (ident < LAST_ONLINE) {
      Connection.get().send(Protocol.C_2_S_ONLINE_REWARD_INDEX);
    } else {
      EventCenter.instance.emit(EventEnum.HIDE_BTN_ONLINE_REWARD);
    }
  }

  private _onOfflineReward(ident: number): void {
    const rewards = StaticData.instance.onlineRewardJson.getOfflineRewardsById(ident);
    // The record is needed for its leaveTime, which the answer doesn't contain. As it is deleted
    // at the end, a second answer tells nothing.
    const due = this._due.get(OFFLINE);
    if (!rewards || !due) {
      return;
    }
    for (const { costType, value } of rewards) {
      // Rounded down once, after the whole product: value 7, leaveTime 5 and level 30 give 1050 /
      // 200 = 5.25, so 5.
      const amount = Math.floor((value * due.leaveTime * Account.get().role.level) / 200);
      tellReward(getCostInfo(costType, amount));
    }
    this._due.delete(OFFLINE);
    EventCenter.instance.emit(EventEnum.MENU_BTN_OFFLINE_REWARD);
  }

  // The first payments

  get firstPayReward(): RechargeGiftEnum {
    return this._firstPayReward;
  }

  getRechargeGift(): ActivityDay | undefined {
    return this.getActivityDayInfo(ACTIVITY_TYPE.FIRST_CHARGE);
  }

  /** Counts again which of the two gifts the player has paid enough for. */
  updateFirstPayReward(): void {
    const gifts = this.getActivityDetailData(ACTIVITY_TYPE.FIRST_CHARGE);
    if (!gifts) {
      return;
    }
    const { payAllGold } = Account.get().role;
    // The keys are the amounts of gold to reach, and entries that don't hold an object aren't
    // gifts. With gifts at 60 and 300, a payAllGold of 350 reaches 2.
    const reached = Object.entries(gifts).filter(
      ([gold, rewards]) => rewards instanceof Object && Number(gold) <= payAllGold,
    ).length;
    // Goes at most one step in a call. A player who has reached both gifts at once still gets
    // FIRST_GIFT here, and the second one only after the first is taken.
    if (reached >= 1 && this._firstPayReward === UN_GIFT) {
      this._firstPayReward = FIRST_GIFT;
    } else if (reached >= 2 && this._firstPayReward === FIRST_GIFT_REWARD) {
      this._firstPayReward = SUPER_GIFT;
    }
    // Sent even if the state is the same as before.
    EventCenter.instance.emit(EventEnum.RECHARGE_GIFT_UPDATE);
  }

  /**
   * Sends two events when the offer is there: RECHARGE_GIFT_REWARD for the gift taken, then
   * RECHARGE_GIFT_UPDATE from the new count.
   */
  private _onFirstPayGift(state: RechargeGiftEnum): void {
    this._firstPayReward = state;
    EventCenter.instance.emit(EventEnum.RECHARGE_GIFT_REWARD);
    // A large payment may have earned the second gift as well.
    this.updateFirstPayReward();
  }

  // The daily login

  /** Whether the player's level has a login reward. */
  checkShowLoginReward(): boolean {
    const steps = Object.keys(this._loginInfo?.reward ?? {}).map(Number);
    // A step counts only above its level: step 10 is for level 11 and up. Without steps the
    // minimum is Infinity, so the answer is false.
    return Math.min(...steps) < Account.get().role.level;
  }

  /** The multiples that the player can choose among, and what they multiply. */
  getLoginRewardDatas(): { limits: VipLimitData[]; rewards: RewardData[] } {
    // Without an offer both lists come out empty.
    const { limit = {}, reward = {} } = this._loginInfo ?? {};
    const limits = Object.entries(limit)
      .map(([rate, [gold, vip]]) => new VipLimitData(Number(rate), gold, vip))
      .sort((one, other) => one.rate - other.rate);
    const { level } = Account.get().role;
    // Takes the highest step below the level: of 1, 10 and 20, a player of level 20 gets step 10.
    // If none is below, the result is -Infinity, which has no rows, and the rewards are empty.
    const step = Math.max(
      ...Object.keys(reward)
        .map(Number)
        .filter((from) => from < level),
    );
    return { limits, rewards: (reward[step] ?? []).map((row) => new RewardData(...row)) };
  }

  private get _loginInfo() {
    return this.getActivityDetailData(ACTIVITY_TYPE.LOGIN);
  }

  private _s2cActivityLoginAward({ rate }: Answers['S_2_C_ACTIVITY_DAILY_REWARD_DRAW']): void {
    // The rewards have to be read before the offer is deleted below, as they are worked out from
    // it on each call.
    for (const { costType, value, level } of this.getLoginRewardDatas().rewards) {
      // For the named kinds the level field is passed as the id and the number is multiplied here:
      // value 2 at rate 3 makes 6. For the others value and rate are passed on separately.
      const { desc, color } = NAMED_KINDS.has(costType)
        ? getCostInfo(costType, level, value * rate, rate)
        : getCostInfo(costType, value, rate, level, level === 1);
      UIManager.instance.showHyperText(
        [new HyperTextData(desc, color)],
        HYPER_TEXT_TYPE.GET_REWAED,
      );
    }
    this.delActivityDetailData(ACTIVITY_TYPE.LOGIN);
    EventCenter.instance.emit(EventEnum.MENU_BTN_LOGIN_REWARD);
  }

  // Seven days of logging in

  /** Whether the seven days are running, with rewards left to draw. */
  checkShowSevenDay1334(): boolean {
    const day = this.getActivityDayInfo(ACTIVITY_TYPE.SEVENSTAR_LOGIN);
    const now = KeepAlive.instance.serverUTCTime;
    const isGot = ({ stat }: LoginDay) => stat === SEVEN_LOGIN_REWARD.GOT;
    // Both ends of the time belong to it. If the offer is missing there are 0 rewards, and 0 < 0
    // makes this false.
    return (
      day !== undefined &&
      day.startTime <= now &&
      now <= day.endTime &&
      this._sevenDayLoginDays.filter(isGot).length < this.sevenDayRewards.length
    );
  }

  /** Progress of the player on each of the seven days. */
  get sevenDayLoginDays(): readonly LoginDay[] {
    return this._sevenDayLoginDays;
  }

  /** Rewards of the seven days: kind, id and number. */
  get sevenDayRewards(): (readonly number[])[] {
    return Object.values(this.getActivityDetailData(ACTIVITY_TYPE.SEVENSTAR_LOGIN) ?? {});
  }

  private _s2cSevenDaysLoginInfo({ dayData }: Answers['S_2_C_SEVEN_DAYS_LOGIN_REWARD_INFO']): void {
    // Keeps the entries of the message themselves. Taking a reward later changes their stat in
    // place.
    this._sevenDayLoginDays = dayData;
    EventCenter.instance.emit(EventEnum.ACTIVITY_SEVEN_LOGIN_DAYS_UPDATE);
  }

  private _s2cSevenDaysLoginGetReward({ day }: Answers['S_2_C_GET_SEVEN_DAYS_LOGIN_REWARD']): void {
    for (const [index, entry] of this._sevenDayLoginDays.entries()) {
      const reward = this.sevenDayRewards[index];
      // The day is compared with the entry's own day, while the reward is found by position. A day
      // without a reward is still marked as taken, only without a text.
      if (entry.day === day) {
        entry.stat = SEVEN_LOGIN_REWARD.GOT;
        if (reward) {
          tellReward(getActivityCostData(reward));
        }
      }
    }
    EventCenter.instance.emit(EventEnum.ACTIVITY_SEVEN_LOGIN_DAYS_UPDATE);
  }
}

/** Counts the time of a record down. */
function countDown(record: RewardIndex): RewardIndex {
  // The record counts in seconds and the clock in milliseconds. Keeping the end and not the rest
  // means that no timer has to lower it.
  const end = clock.now + record.leaveTime * 1000;
  // Works on a copy, so the message stays as it came. The getter has no setter, so assigning
  // leaveTime throws, and spreading the result would freeze the time at that moment.
  return Object.defineProperty({ ...record }, 'leaveTime', {
    // Rounded up, so 0 appears only when the time is really over: of 90 seconds, 60 are shown
    // after 30.5. It never goes below 0.
    get: () => Math.max(0, Math.ceil((end - clock.now) / 1000)),
  });
}

/**
 * Counts the rows of the static data, so a longer table needs no change here.
 */
function onceRewardCount(): number {
  return Object.keys(StaticData.instance.onlineRewardJson.getAllSevenDayData()).length;
}

function tellRewards(rewards: readonly RewardRow[]): void {
  for (const { costType, value, num } of rewards) {
    tellReward(getCostInfo(costType, value, num));
  }
}

function tellReward({ name, color, num }: CostInfoData): void {
  // Three parts, because the colour belongs to the name alone.
  const line = [
    new HyperTextData(getText('battleFlagHouse.text6')),
    new HyperTextData(name, color),
    new HyperTextData(`*${num}`),
  ];
  UIManager.instance.showHyperText(line, HYPER_TEXT_TYPE.NORMAL, '');
}
