import { KeepAlive } from '@/cache/connection/KeepAlive';
import { EventCenter } from '@/cache/EventCenter';
import { Model } from '@/cache/Model';
import { EventEnum } from '@/core/enum/EventEnum';
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { UpdateManager } from '@/core/manager/UpdateManager';
import { type Answer, Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { Protocol_S2C_ActivityInfo } from '@/network/protocol/ProtocolActivity';
import { ActivityConfig } from './ActivityConfig';
import type { ActivityInfo } from './ActivityInfos';

/** Activities whose offer is removed after the player has taken it. */
const DETAILED: ReadonlySet<ACTIVITY_TYPE> = new Set([
  ACTIVITY_TYPE.LOGIN,
  ACTIVITY_TYPE.FIRST_CHARGE,
  ACTIVITY_TYPE.SEVENSTAR_LOGIN,
  ACTIVITY_TYPE.LATERN,
]);
/** Activities whose status contains the taken rewards. */
const DRAWN_BY_STATUS: ReadonlySet<ACTIVITY_TYPE> = new Set([
  ACTIVITY_TYPE.MAIN_CITY_LEVEL,
  ACTIVITY_TYPE.LOGIN_REWARD,
  ACTIVITY_TYPE.PRESTIGE,
]);

/** Day record of an activity: its name, its state and its time. Below 0 the value says that it is closed. */
export type ActivityDay = Answers['S_2_C_ACTIVITY_DAY'];

/**
 * Activities with their offers and the rewards that the player has taken, as the server sends them.
 */
export abstract class ActivityRecords extends Model {
  protected readonly _days = new Map<ACTIVITY_TYPE, ActivityDay>();
  private readonly _configs = new Map<ACTIVITY_TYPE, ActivityConfig>();
  private readonly _activityDetailData = new Set<ACTIVITY_TYPE>();
  private readonly _activityDrawRewardStatus = new Map<ACTIVITY_TYPE, Map<number, boolean>>();
  private _isAnnouncing = false;

  constructor() {
    super('Protocol_listener');
    this.on(EventEnum.RELOGIN_SUCCESS, this._closeEnded);
    this.hear(Protocol.S_2_C_ACTIVITY_DAY, this._s2cActivityDay);
    this.hear(Protocol.S_2_C_ACTIVITY_INFO, this._s2cActivityInfo);
    this.hear(Protocol.S_2_C_ACTIVITY_STATUS_INFO, this._s2cActivityStatusInfo);
    this.hear(Protocol.S_2_C_ACTIVITY_REWAERD_INFO, this._s2cDrawRewardInfo);
    this.hear(Protocol.S_2_C_ACTIVITY_DRAW_REWARD, this._s2cActivityDrawAward);
  }

  /** The record itself: what a panel changes in it all others see. */
  getActivityDayInfo(type: ACTIVITY_TYPE): ActivityDay | undefined {
    return this._days.get(type);
  }

  delActivityDayInfo(type: ACTIVITY_TYPE): void {
    this._days.delete(type);
  }

  /** Offer of an activity, once it has arrived completely. */
  getActivityInfo<Type extends ACTIVITY_TYPE>(type: Type): ActivityInfo<Type> | undefined {
    // The server and the client have agreed on its form.
    return this._configs.get(type)?.content as ActivityInfo<Type> | undefined;
  }

  /** The time of the offer. */
  getActivityTotalData(type: ACTIVITY_TYPE): ActivityConfig | undefined {
    return this._configs.get(type);
  }

  /** Offer of an activity that ends when the player has taken it. */
  getActivityDetailData<Type extends ACTIVITY_TYPE>(type: Type): ActivityInfo<Type> | undefined {
    return this._activityDetailData.has(type) ? this.getActivityInfo(type) : undefined;
  }

  delActivityDetailData(type: ACTIVITY_TYPE): void {
    this._activityDetailData.delete(type);
  }

  /** Whether each reward of an activity is taken, by index. */
  getActivityRewardStatus(type: ACTIVITY_TYPE): Map<number, boolean> {
    const drawn = this._activityDrawRewardStatus.get(type) ?? new Map<number, boolean>();
    this._activityDrawRewardStatus.set(type, drawn);
    return drawn;
  }

  /** Lets the red points of an activity be looked at again. */
  emitCheckPoint(type: ACTIVITY_TYPE): void {
    EventCenter.instance.emit(EventEnum.ACTIVITY_POINT_CHECK, type);
  }

  /** Whether all rebels are beaten, or there are none. */
  get isSuppressFinish(): boolean {
    const info = this.getActivityInfo(ACTIVITY_TYPE.SUPPRESS);
    const day = this._days.get(ACTIVITY_TYPE.SUPPRESS);
    return !info || !day || (info.reward ?? []).every((_, index) => (day.value >> index) & 1);
  }

  /** An activity has begun, or has another state than before. */
  protected abstract _onOpen(day: ActivityDay): void;

  /** The whole offer of an activity is there. */
  protected abstract _onOffer(type: ACTIVITY_TYPE, config: ActivityConfig): void;

  /** An activity has ended, and offers nothing any more. */
  protected abstract _onClose(type: ACTIVITY_TYPE): void;

  protected _isOpen(type: ACTIVITY_TYPE): boolean {
    const day = this._days.get(type);
    return day !== undefined && day.value >= 0;
  }

  /** News of an end may have been lost with the link. What goes on all the same is now told again. */
  private _closeEnded(): void {
    for (const day of [...this._days.values()]) {
      // Those that the client has made itself have no end.
      const hasEnd = day.value >= 0 && day.endTime > 0;
      if (hasEnd && day.endTime <= KeepAlive.instance.serverUTCTime) {
        this._s2cActivityDay({ ...day, value: -1 });
      }
    }
  }

  private _s2cActivityDay(day: ActivityDay): void {
    const { activityType, value } = day;
    this._days.set(activityType, day);
    // A lost link may have left the first pieces of an offer, which is now sent anew.
    if (value < 0 || !this._configs.get(activityType)?.isComplete) {
      this._configs.delete(activityType);
    }
    if (value < 0) {
      this._onClose(activityType);
    } else {
      this._onOpen(day);
      Connection.get().send(Protocol.C_2_S_ACTIVITY_INFO, { activityType });
    }
  }

  private _s2cActivityInfo(piece: Answer<Protocol_S2C_ActivityInfo>): void {
    const type: ACTIVITY_TYPE = piece.activityType;
    const known = this._configs.get(type);
    const config = known?.isContinuedBy(piece) ? known : new ActivityConfig(type, piece);
    this._configs.set(type, config);
    config.add(piece);
    if (config.isComplete) {
      if (DETAILED.has(type)) {
        this._activityDetailData.add(type);
      }
      this._onOffer(type, config);
      this._announce();
    }
  }

  /** Announces all offers at once, as they arrive together at the login. */
  private _announce(): void {
    if (!this._isAnnouncing) {
      this._isAnnouncing = true;
      UpdateManager.instance.registerFrameUpdate(1, () => {
        this._isAnnouncing = false;
        EventCenter.instance.emit(EventEnum.ACTIVITY_DAY);
      });
    }
  }

  private _s2cActivityStatusInfo(info: Answers['S_2_C_ACTIVITY_STATUS_INFO']): void {
    if (DRAWN_BY_STATUS.has(info.activity_type)) {
      this._activityDrawRewardStatus.set(info.activity_type, drawnIn(info.status_info));
    }
    EventCenter.instance.emit(EventEnum.ACTIVITY_STATUS_INFO_UPDATE, info);
  }

  private _s2cDrawRewardInfo(drawn: Answers['S_2_C_ACTIVITY_REWAERD_INFO']): void {
    this.getActivityRewardStatus(drawn.activity_type).set(drawn.ident, true);
    EventCenter.instance.emit(EventEnum.ACTIVITY_DRAW_REWARD_UPDATE, drawn);
  }

  /** Marks another army of the rebels as beaten. */
  private _s2cActivityDrawAward({ index }: Answers['S_2_C_ACTIVITY_DRAW_REWARD']): void {
    const day = this._days.get(ACTIVITY_TYPE.SUPPRESS);
    if (day) {
      day.value |= 1 << index;
      EventCenter.instance.emit(EventEnum.ACTIVIT_DRAW_REWARD, { index });
    }
  }
}

/** Reward n is bit 8 + n of the word, as far as the highest one that is set. */
function drawnIn(word: number): Map<number, boolean> {
  const bits = word >>> 8;
  const count = Math.max(1, 32 - Math.clz32(bits));
  return new Map(Array.from({ length: count }, (_, index) => [index, ((bits >> index) & 1) === 1]));
}
