/*
 * Joins the goods and thresholds that the activity offers with the points, periods and rankings
 * that the server sends. `loadItemDatas` builds the lists; the information message then sets
 * points, opened chests and purchase counts on them, so the lists have to be there first. A period
 * that is not known yet leads to a request for the time list, and that list to requests for
 * rankings, whose answers fill one rank object per period. Chests depend on the ranking of the
 * current period, so the check for a waiting chest runs again whenever its inputs arrive.
 */
import { Account } from '@/cache/account/Account';
import type { SacrificeInfo } from '@/cache/activity/ActivityInfos';
import { EventEnum } from '@/core/enum/EventEnum';
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { withCommas } from '@/engine';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { HeavenTime } from '@/network/protocol/ProtocolSacrifice';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { getActivityCostData } from '@/static_data/costInfo';
import { SacrificeCountryRankData } from '@/static_data/SacrificeCountryRankData';
import { SacrificeDonateData } from '@/static_data/SacrificeDonateData';
import { congratulate } from '@/utils/congratulate';
import { getText } from '@/utils/getText';
import { inform, informOf } from '@/utils/inform';
import { EventCenter } from './EventCenter';
import { Model } from './Model';

/** The sacrifice to heaven: what the player and the three nations have given, and what they get for it. */
export class Sacrifice extends Model {
  private _donateItemDatas: readonly SacrificeDonateData[] = [];
  private _nationItemDatas: readonly SacrificeDonateData[] = [];
  private _rankRewards: readonly (readonly CostInfoData[])[] = [];
  private readonly _exchangeDataMap = new Map<number, SacrificeDonateData>();

  private readonly _timeDataMap = new Map<number, HeavenTime>();
  private readonly _countryRankMap = new Map<number, SacrificeCountryRankData>();
  /**
   * Replaced as a whole and not changed in place, so a set handed out earlier keeps its old
   * contents.
   */
  private _hasGetBoxDonateMap: ReadonlySet<number> = new Set();
  private _sacrificeNum = 0;
  private _sacrificeAddNum = 0;
  /**
   * Key of the current period in both `_timeDataMap` and `_countryRankMap`.
   */
  private _curActivityIdx = 0;
  /**
   * The result of the last check, kept so that `_checkPoint` can tell a change from a repetition.
   */
  private _isCalling = false;

  constructor() {
    super('Sacrifice');
    this.hear(Protocol.S_2_C_SACRIFICE_HEAVEN_INFO, this._s2cSacrificeHeavenInfo);
    this.hear(Protocol.S_2_C_SACRIFICE_HEAVEN_TIME_LIST, this._s2cSacrificeHeavenTimeList);
    this.hear(
      Protocol.S_2_C_SACRIFICE_HEAVEN_COUNTRY_OLD_ALL_RANK,
      this._s2cSacrificeHeavenCountryRank,
    );
    this.hear(Protocol.S_2_C_SACRIFICE_HEAVEN_SUB_RANK, this._s2cSacrificeHeavenSubRank);
    this.hear(Protocol.S_2_C_SACRIFICE_HEAVEN_SUB_RANK_END, this._s2cSacrificeHeavenSubRankEnd);
    this.hear(Protocol.S_2_C_SACRIFICE_HEAVEN_DONATE, this._s2cHeavenDonate);
    this.hear(Protocol.S_2_C_SACRIFICE_HEAVEN_COUNTRY_REWARD_BOX, this._s2cHeavenCountryRewardBox);
    this.hear(Protocol.S_2_C_SACRIFICE_HEAVEN_BUY, this._s2cHeavenBuy);
    this.on(EventEnum.ROLE_LOAD, this._askForRanksAgain);
  }

  /** Possible gifts. */
  get donateItemDatas(): readonly SacrificeDonateData[] {
    return this._donateItemDatas;
  }

  /** The chests of the nations, from the lowest threshold on. */
  get nationItemDatas(): readonly SacrificeDonateData[] {
    return this._nationItemDatas;
  }

  /** Rewards of the greatest donors in each nation, from the first place on. */
  get rankRewards(): readonly (readonly CostInfoData[])[] {
    return this._rankRewards;
  }

  /** The goods for points, by their places in the shop. */
  get exchangeDataMap(): ReadonlyMap<number, SacrificeDonateData> {
    return this._exchangeDataMap;
  }

  /** The periods by their numbers, in the order in which the server tells them. */
  get timeDataMap(): ReadonlyMap<number, HeavenTime> {
    return this._timeDataMap;
  }

  get countryRankMap(): ReadonlyMap<number, SacrificeCountryRankData> {
    return this._countryRankMap;
  }

  /** The chests that the player has opened, by their thresholds. */
  get hasGetBoxDonateMap(): ReadonlySet<number> {
    return this._hasGetBoxDonateMap;
  }

  /** The points that the player can spend, and all that he has earned. */
  get sacrificeNum(): number {
    return this._sacrificeNum;
  }
  get sacrificeAddNum(): number {
    return this._sacrificeAddNum;
  }

  get curActivityIdx(): number {
    return this._curActivityIdx;
  }

  /**
   * Undefined until a ranking message for the current period has come in; `canOpenBox` then counts
   * the nation's points as 0.
   */
  get curRankData(): SacrificeCountryRankData | undefined {
    return this._countryRankMap.get(this._curActivityIdx);
  }

  getTimeDataById(num: number): HeavenTime | undefined {
    return this._timeDataMap.get(num);
  }

  /** Whether the player's nation has reached a chest that he has not opened yet. */
  get hasBoxToOpen(): boolean {
    // Reads the thresholds from the activity itself, not from `_nationItemDatas`, so the answer
    // does not depend on `loadItemDatas`. Without an offer or nation list it is false.
    const offer = Account.get().role.activity.getActivityInfo(ACTIVITY_TYPE.SACRIFICE);
    return (offer?.nation ?? []).some(({ donate }) => this.canOpenBox(donate));
  }

  /**
   * Reaching the threshold exactly is enough: with 500 points a chest at 500 opens, one at 501
   * does not.
   */
  canOpenBox(threshold: number): boolean {
    const total = this.curRankData?.pointOf(Account.get().role.countryId) ?? 0;
    return total >= threshold && !this._hasGetBoxDonateMap.has(threshold);
  }

  /** Takes over what the activity offers. How often goods were taken comes with the next information. */
  loadItemDatas({ donate, nation, contributionExchange, rank }: SacrificeInfo): void {
    // A gift shows just the first of its rewards, while a chest below keeps its full list in
    // `rewards`.
    this._donateItemDatas = (donate ?? []).map(({ getDonate, rewards: [portion] }) =>
      makeEntry({ donate: getDonate }, portion),
    );
    this._nationItemDatas = (nation ?? []).map(({ donate: threshold, rewards }) =>
      makeEntry({ donate: threshold, rewards: rewards.map(getActivityCostData) }),
    );
    this._rankRewards = (rank ?? []).map((rewards) => rewards.map(getActivityCostData));
    // The map lives as long as the model, so without clearing it a shorter new offer would leave
    // old goods behind.
    this._exchangeDataMap.clear();
    for (const [index, goods] of (contributionExchange ?? []).entries()) {
      const { military, exchangeCount, rewards } = goods;
      // Shop numbers start at 1, as the messages use them: the goods at index 0 are found under 1.
      const shopId = index + 1;
      const entry = makeEntry({ donate: military, limitNum: exchangeCount, shopId }, rewards[0]);
      this._exchangeDataMap.set(shopId, entry);
    }
  }

  // Messages of the server

  private _s2cSacrificeHeavenInfo(info: Answers['S_2_C_SACRIFICE_HEAVEN_INFO']): void {
    this._sacrificeNum = info.sacrificeNum;
    this._sacrificeAddNum = info.sacrificeAddNum;
    this._curActivityIdx = info.index;
    this._hasGetBoxDonateMap = new Set(info.boxIndex);
    for (const { shopIndex, num } of info.shops) {
      this._setBuyNum(shopIndex, num);
    }
    // Also when a new period has begun meanwhile.
    if (!this._timeDataMap.has(info.index)) {
      Connection.get().send(Protocol.C_2_S_SACRIFICE_HEAVEN_TIME_LIST);
    }
    EventCenter.instance.emit(EventEnum.SACRIFICE_HEAVEN_INFO);
    // Has to follow the assignments above, since the check reads the current period and the opened
    // chests.
    this._checkPoint();
  }

  private _s2cSacrificeHeavenTimeList({
    times,
  }: Answers['S_2_C_SACRIFICE_HEAVEN_TIME_LIST']): void {
    for (const time of times) {
      // With no ranking at all, every listed period is asked for; otherwise just the new ones. If
      // 1 and 2 are known and 3 is added, one request goes out, for 3. The test must precede the
      // `set` below, which makes the period known.
      if (this._countryRankMap.size === 0 || !this._timeDataMap.has(time.activityIndex)) {
        askForRank(time.activityIndex);
      }
      this._timeDataMap.set(time.activityIndex, time);
    }
    EventCenter.instance.emit(EventEnum.SACRIFICE_HEAVEN_TIME_LIST);
  }

  private _s2cSacrificeHeavenCountryRank(
    totals: Answers['S_2_C_SACRIFICE_HEAVEN_COUNTRY_OLD_ALL_RANK'],
  ): void {
    this._rankIn(totals.activityIndex).parseBaseData(totals);
  }

  private _s2cSacrificeHeavenSubRank(batch: Answers['S_2_C_SACRIFICE_HEAVEN_SUB_RANK']): void {
    this._rankIn(batch.activityIndex).parseCountryRankData(batch);
  }

  /**
   * The rankings come in several messages that emit nothing; this one closes them, so listeners
   * are told once and not per batch. The first event is for the current period alone, the second
   * for whichever period was completed.
   */
  private _s2cSacrificeHeavenSubRankEnd({
    activityIndex,
  }: Answers['S_2_C_SACRIFICE_HEAVEN_SUB_RANK_END']): void {
    if (activityIndex === this._curActivityIdx) {
      EventCenter.instance.emit(EventEnum.SACRIFICE_SELF_UPDATE);
    }
    EventCenter.instance.emit(EventEnum.SACRIFICE_COUNTRY_UPDATE);
    this._checkPoint();
  }

  private _s2cHeavenDonate(totals: Answers['S_2_C_SACRIFICE_HEAVEN_DONATE']): void {
    // Must be computed before `_setTotals` overwrites the old points: 1,500 before and 2,700 now
    // give "1,200", afterwards the difference would be 0.
    const gained = withCommas(totals.sacrificeNum - this._sacrificeNum);
    informOf(getText('sacrifice.desc.text6') + gained);
    this._setTotals(totals);
    EventCenter.instance.emit(EventEnum.SACRIFICE_HEAVEN_DONATE);
  }

  private _s2cHeavenCountryRewardBox({
    box,
  }: Answers['S_2_C_SACRIFICE_HEAVEN_COUNTRY_REWARD_BOX']): void {
    // `box` is the threshold of the chest. It is recorded even if no loaded chest matches; then
    // just the congratulations and the event are left out.
    this._hasGetBoxDonateMap = new Set([...this._hasGetBoxDonateMap, box]);
    const chest = this._nationItemDatas.find(({ donate }) => donate === box);
    if (chest) {
      for (const { name, num } of chest.rewards) {
        congratulate(`${name}*${num}`);
      }
      EventCenter.instance.emit(EventEnum.SACRIFICE_GET_REWARD_BOX);
    }
    this._checkPoint();
  }

  private _s2cHeavenBuy(purchase: Answers['S_2_C_SACRIFICE_HEAVEN_BUY']): void {
    // Points and count are stored before the events, so that listeners read the new values.
    this._setTotals(purchase);
    this._setBuyNum(purchase.shopIndex, purchase.itemNum);
    inform('etched.zhuzao.text27');
    EventCenter.instance.emit(EventEnum.SACRIFICE_EXCHANGE_ITEM, { id: purchase.shopIndex });
    EventCenter.instance.emit(EventEnum.SACRIFICE_HEAVEN_INFO);
  }

  private _setTotals(totals: { sacrificeNum: number; sacrificeAddNum: number }): void {
    this._sacrificeNum = totals.sacrificeNum;
    this._sacrificeAddNum = totals.sacrificeAddNum;
  }

  /**
   * Sets the count rather than adding to it. Numbers without loaded goods are ignored, so counts
   * that arrive before `loadItemDatas` are lost.
   */
  private _setBuyNum(shopId: number, count: number): void {
    const goods = this._exchangeDataMap.get(shopId);
    if (goods) {
      goods.buyNum = count;
    }
  }

  /**
   * Creates the rank object on first use, so totals and batches may arrive in either order and
   * still fill the same one.
   */
  private _rankIn(activityIndex: number): SacrificeCountryRankData {
    const rank = this._countryRankMap.get(activityIndex) ?? new SacrificeCountryRankData();
    this._countryRankMap.set(activityIndex, rank);
    return rank;
  }

  /** A lost link may have taken a part of the lists with it. */
  private _askForRanksAgain(): void {
    // Before the first time list the map is empty and nothing is sent.
    for (const activityIndex of this._timeDataMap.keys()) {
      askForRank(activityIndex);
    }
  }

  /** The city calls for the player as long as a chest waits for him. */
  private _checkPoint(): void {
    const isCalling = this.hasBoxToOpen;
    // Emits on a change in either direction, when the first chest becomes ready and when the last
    // one has been opened.
    if (isCalling !== this._isCalling) {
      this._isCalling = isCalling;
      Account.get().role.activity.emitCheckPoint(ACTIVITY_TYPE.SACRIFICE);
    }
  }
}

/**
 * Spreads a reward triple over the entry: [3, 7, 50] becomes resourceType 3, value 7, num 50. The
 * zeros stand in when no triple is given, as for chests, or when a reward list is empty.
 */
const makeEntry = (
  values: Partial<SacrificeDonateData>,
  [resourceType, value, num]: readonly number[] = [0, 0, 0],
): SacrificeDonateData =>
  Object.assign(new SacrificeDonateData(), { ...values, resourceType, value, num });

/**
 * `activityIdenx` is the key that the request itself uses, so it cannot be renamed here alone.
 */
const askForRank = (activityIdenx: number): void =>
  Connection.get().send(Protocol.C_2_S_SACRIFICE_HEAVEN_OLD_ALL_RANK, { activityIdenx });
