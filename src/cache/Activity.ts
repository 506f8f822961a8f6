import { EventEnum } from '@/core/enum/EventEnum';
import { ACTIVITY_TYPE, REWARD_DIALOG_TYPE, RechargeGiftEnum } from '@/core/enum/TypeEnum';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { Account } from './Account';
import { EventCenter } from './EventCenter';
import { Model } from './Model';

const { UN_GIFT, FIRST_GIFT, FIRST_GIFT_REWARD, SUPER_GIFT } = RechargeGiftEnum;

/** What an activity offers, as the server has written it down. */
export type ActivityInfo = Record<string, unknown>;

/** All activities: what they offer, and how far the player is. */
export class Activity extends Model {
  private readonly _infos = new Map<ACTIVITY_TYPE, ActivityInfo>();
  /** Pieces of descriptions that are still on their way. */
  private readonly _pieces = new Map<ACTIVITY_TYPE, string>();
  private readonly _days = new Map<ACTIVITY_TYPE, Answers['S_2_C_ACTIVITY_DAY']>();
  private _decomposeData?: Answers['S_2_C_REBUILD_GENERAL_INFO'];
  private _firstPayReward = UN_GIFT;

  constructor() {
    super('Activity');
    this.hear(Protocol.S_2_C_ACTIVITY_INFO, this._onActivityInfo);
    this.hear(Protocol.S_2_C_ACTIVITY_DAY, this._s2cActivityDay);
    this.hear(Protocol.S_2_C_ONLINE_REWARD_OK, this._s2cOnlineRewardOk);
    this.hear(Protocol.S_2_C_REBUILD_GENERAL_INFO, (info) => {
      this._decomposeData = info;
    });
  }

  getActivityInfo(type: ACTIVITY_TYPE): ActivityInfo | undefined {
    return this._infos.get(type);
  }

  getActivityDetailData(type: ACTIVITY_TYPE): ActivityInfo | undefined {
    return this._infos.get(type);
  }

  /** The day record of an activity, if it has one. */
  getActivityDayInfo(type: ACTIVITY_TYPE): Answers['S_2_C_ACTIVITY_DAY'] | undefined {
    return this._days.get(type);
  }

  /** Whom the player has had demoted at a discount, and what he has paid and spent. */
  getActivityDecomposeData(): Answers['S_2_C_REBUILD_GENERAL_INFO'] | undefined {
    return this._decomposeData;
  }

  // The gifts for the first payments

  get firstPayReward(): RechargeGiftEnum {
    return this._firstPayReward;
  }

  getRechargeGift(): Answers['S_2_C_ACTIVITY_DAY'] | undefined {
    return this._days.get(ACTIVITY_TYPE.FIRST_CHARGE);
  }

  /** Counts again which of the two gifts the player has paid enough for. */
  updateFirstPayReward(): void {
    const gifts = this._infos.get(ACTIVITY_TYPE.FIRST_CHARGE);
    if (!gifts) {
      return;
    }
    const { payAllGold } = Account.get().role;
    const reached = Object.entries(gifts).filter(
      ([gold, rewards]) => rewards instanceof Object && Number(gold) <= payAllGold,
    ).length;
    if (reached >= 1 && this._firstPayReward === UN_GIFT) {
      this._firstPayReward = FIRST_GIFT;
    } else if (reached >= 2 && this._firstPayReward === FIRST_GIFT_REWARD) {
      this._firstPayReward = SUPER_GIFT;
    }
    EventCenter.instance.emit(EventEnum.RECHARGE_GIFT_UPDATE);
  }

  private _s2cOnlineRewardOk({ rewardType, ident }: Answers['S_2_C_ONLINE_REWARD_OK']): void {
    if (rewardType === REWARD_DIALOG_TYPE.FIRSTPAY) {
      this._firstPayReward = FIRST_GIFT_REWARD;
    } else if (rewardType === REWARD_DIALOG_TYPE.SUPER_GIFT) {
      this._firstPayReward = ident;
    } else {
      return;
    }
    EventCenter.instance.emit(EventEnum.RECHARGE_GIFT_REWARD);
    // One large payment may have earned the second gift as well.
    this.updateFirstPayReward();
  }

  // What the server tells of each activity

  private _s2cActivityDay(day: Answers['S_2_C_ACTIVITY_DAY']): void {
    this._days.set(day.activityType, day);
    if (day.activityType === ACTIVITY_TYPE.FIRST_CHARGE && day.value >= 0) {
      this._firstPayReward = day.value;
      this.updateFirstPayReward();
    }
  }

  /** A long description comes in pieces, the last of which has the number 0. */
  private _onActivityInfo({
    index,
    activityType,
    activityInfo,
  }: Answers['S_2_C_ACTIVITY_INFO']): void {
    const text = (this._pieces.get(activityType) ?? '') + activityInfo;
    if (index !== 0) {
      this._pieces.set(activityType, text);
      return;
    }
    this._pieces.delete(activityType);
    try {
      this._infos.set(activityType, JSON.parse(text));
    } catch {
      console.error('The description of an activity cannot be read:', activityType);
    }
  }
}
