import { Account } from '@/cache/account/Account';
import { BorrowArrow } from '@/cache/BorrowArrow';
import { KeepAlive } from '@/cache/connection/KeepAlive';
import { EventCenter } from '@/cache/EventCenter';
import { SevenStarBox } from '@/cache/seven_star_box/SevenStarBox';
import {
  FESTIVAL_STAT_ENUM,
  MATRIX_STATE,
  PAY_ACTIVITY_STAT_ENUM,
  SalaryState,
} from '@/core/enum/ActivityEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import {
  ACTIVITY_TYPE,
  type BUILTIN_TASK_TYPE,
  type RED_BAG_STATUS_TYPE,
} from '@/core/enum/TypeEnum';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { Protocol_S2C_ActivityDay } from '@/network/protocol/ProtocolActivity';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import type { ActivityConfig } from './ActivityConfig';
import { ActivityNews } from './ActivityNews';
import { SHOW_ACTIVITIES } from './ActivityPanels';
import { ActivityPushGifts, type PushGiftMap } from './ActivityPushGifts';
import type { ActivityDay } from './ActivityRecords';
import { ActivityRedPackets } from './ActivityRedPackets';
import { ActivityRewards } from './ActivityRewards';
import { applyDiscounts } from './applyDiscounts';

/** Lowest level for the activity window. */
const ACTIVITY_LEVEL = 20;

/** Activities of the colourful window in its order, with their lowest levels. */
const COLORFUL: ReadonlyMap<ACTIVITY_TYPE, number> = new Map([
  [ACTIVITY_TYPE.SEVENSTAR_BOX, 20],
  [ACTIVITY_TYPE.DAILYRECHARGE, 20],
  [ACTIVITY_TYPE.SUCCESSIVE_RECHARGE, 20],
  [ACTIVITY_TYPE.HUANG_CRUSADE, 0],
  [ACTIVITY_TYPE.INVEST_MONEY, 20],
  [ACTIVITY_TYPE.SUPPRESS, 0],
  [ACTIVITY_TYPE.STEP, 20],
  [ACTIVITY_TYPE.REBATE_SHOP, 40],
  [ACTIVITY_TYPE.KIT, 0],
  [ACTIVITY_TYPE.CHEATING_BOAT, 100],
  [ACTIVITY_TYPE.SEVENSTAR_SPIN, 20],
  [ACTIVITY_TYPE.SUCCESSIVE_RECHARGE_NEW, 20],
  [ACTIVITY_TYPE.FIRST_PAY_DOUBLE_REWARD, 20],
  [ACTIVITY_TYPE.LATERN, 100],
  [ACTIVITY_TYPE.SACRIFICE, 250],
]);

/** All running activities with their offers and the player's progress. */
export class Activity extends ActivityRewards {
  /** When the player last asked the world to help his lantern, by the engine's clock. */
  helpTime = 0;
  /** Number of exchanges at the sea festival, by id. */
  seaFestLimitMap: ReadonlyMap<number, number> = new Map();

  private _builtInTypeMap: ReadonlySet<BUILTIN_TASK_TYPE> = new Set();
  private _decomposeData?: Answers['S_2_C_REBUILD_GENERAL_INFO'];
  private _eightMatrixInfo?: Answers['S_2_C_ACTIVITY_NEW_EIGHT_MATRIX_DIAGRAM_INFO'];
  private _meals = { had: SalaryState.NOT_DRAW, day: '' };
  private readonly _redPackets = new ActivityRedPackets();
  private readonly _pushGifts = new ActivityPushGifts(this);
  readonly sevenStarBox: SevenStarBox;

  constructor() {
    super();
    this.hear(Protocol.S_2_C_LOAD_PLAYER_ACTIVITY_INFO, this._s2cPlayerActivityInfo);
    this.hear(Protocol.S_2_C_PAY_ACTIVITY_STATE, this._s2cPayActivityState);
    this.hear(Protocol.S_2_C_FESTIVAL_STAT, this._s2cFestivalActivityState);
    this.hear(Protocol.S_2_C_ACTIVITY_SEA_FEST_LIMIT_NUN, this._onSeaFestLimitNumCallback);
    this.hear(Protocol.S_2_C_ACTIVITY_NEW_EIGHT_MATRIX_DIAGRAM_INFO, this._s2cEightMatrixInfo);
    this.hear(Protocol.S_2_C_ACTIVITY_NEW_EIGHT_MATRIX_DIAGRAM_DRAW, this._onEightMatrixDrawn);
    this.hear(Protocol.S_2_C_REBUILD_GENERAL_INFO, this._s2cRebuildGeneralInfo);
    this.on(EventEnum.ACTIVITY_REBUILD_GENERAL, this._noteRebuilt);
    this.hear(Protocol.S_2_C_TIMEING_SALARY, ({ dailyGift }) => this._noteMeals(dailyGift));
    new ActivityNews();
    this.sevenStarBox = new SevenStarBox();
  }

  override destroy(): void {
    this._redPackets.stop();
  }

  // Data for the main city and the windows

  /** Activities in the colourful window. */
  get openActivitys(): ACTIVITY_TYPE[] {
    return [...COLORFUL.keys()];
  }

  /** Whether the player has come far enough for an activity of the colourful window. */
  checkActivityIsShow(type: ACTIVITY_TYPE): boolean {
    const level = COLORFUL.get(type) ?? Infinity;
    const isOver = type === ACTIVITY_TYPE.SUPPRESS && this.isSuppressFinish;
    return Account.get().role.level >= level && !isOver;
  }

  /** Whether the colourful window has an entry for an activity now. The sacrifice is there for lords of any level. */
  isListed(type: ACTIVITY_TYPE): boolean {
    const isForAll = type === ACTIVITY_TYPE.SACRIFICE;
    return this._isOpen(type) && (isForAll || this.checkActivityIsShow(type));
  }

  checkShowActivityBtn(): boolean {
    return (
      Account.get().role.level >= ACTIVITY_LEVEL &&
      SHOW_ACTIVITIES.some((type) => this.getActivityDayInfo(type))
    );
  }

  checkShowColorfulBtn(): boolean {
    return this.openActivitys.some(
      (type) => this._isOpen(type) && this.getActivityInfo(type) && this.checkActivityIsShow(type),
    );
  }

  /** Whether something waits for the player in an activity of the colourful window. */
  checkShowActivityHint(type: ACTIVITY_TYPE): boolean {
    switch (type) {
      case ACTIVITY_TYPE.SEVENSTAR_BOX:
      case ACTIVITY_TYPE.SEVENSTAR_SPIN: {
        const { keyNum, openIndex } = this.sevenStarBox.of(type);
        return this._isOpen(type) && (keyNum > 0 || openIndex > 0);
      }
      case ACTIVITY_TYPE.CHEATING_BOAT: {
        // Its shop is there for another day, but no boat sails any more.
        const { endTime = 0 } = this.getActivityDayInfo(type) ?? {};
        const isOver = endTime < KeepAlive.instance.serverUTCTime;
        return this._isOpen(type) && !isOver && BorrowArrow.instance.leftSailNum() > 0;
      }
      case ACTIVITY_TYPE.SACRIFICE:
        return this._isOpen(type) && Account.get().role.sacrifice.hasBoxToOpen;
      default:
        return false;
    }
  }

  checkShowActivityHintAll(): boolean {
    return this.openActivitys.some(
      (type) => this.isListed(type) && this.checkShowActivityHint(type),
    );
  }

  // Data of single activities

  get redBagStatus(): RED_BAG_STATUS_TYPE {
    return this._redPackets.redBagStatus;
  }

  /** The gifts for money that the player can buy now, by their kind, and all that there are. */
  get curPushGiftMap(): PushGiftMap {
    return this._pushGifts.curPushGiftMap;
  }
  get allPushGiftMap(): PushGiftMap {
    return this._pushGifts.allPushGiftMap;
  }

  getLatern(): ActivityDay | undefined {
    return this.getActivityDayInfo(ACTIVITY_TYPE.LATERN);
  }

  /** Whether the event of the server doubles a chore. */
  isBuiltInExit(taskType: BUILTIN_TASK_TYPE): boolean {
    return this._builtInTypeMap.has(taskType);
  }

  /** General whom the player has demoted at a discount, and the amounts paid and spent. */
  getActivityDecomposeData(): Answers['S_2_C_REBUILD_GENERAL_INFO'] | undefined {
    return this._decomposeData;
  }

  /** The meals of today's salary that the player has had. Some servers tell them only with the day record, some never. */
  get salary(): SalaryState {
    const { had, day } = this._meals;
    return day === today() ? had : SalaryState.NOT_DRAW;
  }

  private _noteMeals(had: SalaryState): void {
    this._meals = { had: this.salary | had, day: today() };
  }

  getEightMatrixInfo(): Answers['S_2_C_ACTIVITY_NEW_EIGHT_MATRIX_DIAGRAM_INFO'] | undefined {
    return this._eightMatrixInfo;
  }

  // Values derived from the records

  protected override _onOpen({ activityType, value }: ActivityDay): void {
    if (activityType === ACTIVITY_TYPE.FIRST_CHARGE) {
      this._firstPayReward = value;
      this.updateFirstPayReward();
    } else if (activityType === ACTIVITY_TYPE.GENERAL_DECOMPOSE_DISCOUNT) {
      Connection.get().send(Protocol.C_2_S_REBUILD_GENERAL_INFO);
    } else if (activityType === ACTIVITY_TYPE.EIGHT_MATRIX) {
      Connection.get().send(Protocol.C_2_S_ACTIVITY_DAILY_EIGHT_MATRIX_DIAGRAM_INFO);
    } else if (activityType === ACTIVITY_TYPE.NEW_SIGN) {
      Connection.get().send(Protocol.C_2_S_LOAD_ACTIVITY_SIGN_INFO);
    } else if (activityType === ACTIVITY_TYPE.TIMING_SALARY) {
      this._noteMeals(value);
    }
  }

  protected override _onOffer(type: ACTIVITY_TYPE, { startTime, endTime }: ActivityConfig): void {
    switch (type) {
      case ACTIVITY_TYPE.DISCOUNTS:
        applyDiscounts(this.getActivityInfo(type));
        break;
      case ACTIVITY_TYPE.FIRST_CHARGE:
        this.updateFirstPayReward();
        break;
      case ACTIVITY_TYPE.HONGBAO:
        this._checkRedBagData(startTime, endTime);
        break;
      case ACTIVITY_TYPE.PATFACE:
        EventCenter.instance.emit(EventEnum.PAT_FACE);
        break;
      case ACTIVITY_TYPE.PASSPORT:
        EventCenter.instance.emit(EventEnum.PASSPORT);
        break;
      case ACTIVITY_TYPE.PUSH_GIFT:
        // Offers that came before it could not be read.
        this._pushGifts.request();
    }
  }

  protected override _onClose(type: ACTIVITY_TYPE): void {
    if (type === ACTIVITY_TYPE.DISCOUNTS) {
      applyDiscounts();
    } else if (type === ACTIVITY_TYPE.HONGBAO) {
      this._redPackets.end();
    }
  }

  /** Looks whether a red packet can be grabbed; the activity lasts from start to end. */
  _checkRedBagData(start: number, end: number): void {
    const packets = this.getActivityInfo(ACTIVITY_TYPE.HONGBAO) ?? {};
    this._redPackets.check(Object.keys(packets).map(Number), start, end);
  }

  // Messages of single activities

  private _s2cPlayerActivityInfo(info: Answers['S_2_C_LOAD_PLAYER_ACTIVITY_INFO']): void {
    const row = StaticData.instance.builtIn.getItemById(info.activityType);
    if (row) {
      this._builtInTypeMap = new Set(Object.values(row.Double ?? {}).map((one) => one.taskType));
      EventCenter.instance.emit(EventEnum.PLAYER_ACTIVITY_INFO, info);
    }
  }

  private _s2cPayActivityState({ state }: Answers['S_2_C_PAY_ACTIVITY_STATE']): void {
    const isOn = state === PAY_ACTIVITY_STAT_ENUM.SUCCESS;
    this._switch(ACTIVITY_TYPE.ACCUMULATE, isOn, 'allactivity.payactivity');
    EventCenter.instance.emit(EventEnum.PAY_ACTIVITY_STATE_UPDATE, isOn);
  }

  private _s2cFestivalActivityState({ state }: Answers['S_2_C_FESTIVAL_STAT']): void {
    const isOn = state === FESTIVAL_STAT_ENUM.FS_START;
    this._switch(ACTIVITY_TYPE.FESTIVAL, isOn, 'allactivity.festivalactivity');
    EventCenter.instance.emit(EventEnum.FESTIVAL_ACTIVITY_STAT_UPDATE, isOn);
  }

  /** Two activities have no day record but what the client makes for them. */
  private _switch(activityType: ACTIVITY_TYPE, isOn: boolean, name: string): void {
    if (!isOn) {
      this.delActivityDayInfo(activityType);
      return;
    }
    const day = Object.assign(new Protocol_S2C_ActivityDay(), {
      activityType,
      activityName: getText(name),
    });
    this._days.set(activityType, day);
    EventCenter.instance.emit(EventEnum.ACTIVITY_DAY);
  }

  private _onSeaFestLimitNumCallback({
    sea_fest,
  }: Answers['S_2_C_ACTIVITY_SEA_FEST_LIMIT_NUN']): void {
    this.seaFestLimitMap = new Map(sea_fest.map(({ ident, num }) => [ident, num]));
  }

  private _s2cEightMatrixInfo(info: Answers['S_2_C_ACTIVITY_NEW_EIGHT_MATRIX_DIAGRAM_INFO']): void {
    this._eightMatrixInfo = info;
    EventCenter.instance.emit(EventEnum.ACTIVITY_EIGHT_MATRIX);
  }

  private _onEightMatrixDrawn(): void {
    if (this._eightMatrixInfo) {
      this._eightMatrixInfo.drawState = MATRIX_STATE.HAS_GET;
    }
    EventCenter.instance.emit(EventEnum.ACTIVITY_EIGHT_MATRIX);
  }

  private _s2cRebuildGeneralInfo(info: Answers['S_2_C_REBUILD_GENERAL_INFO']): void {
    this._decomposeData = info;
  }

  /** Some servers tell the new state only when they are asked. */
  private _noteRebuilt({ rmGeneralId }: Answers['S_2_C_REBUILD_GENERAL']): void {
    this._decomposeData?.generalId.push(rmGeneralId);
  }
}

/** The day by the server's clock. */
const today = (): string => new Date(KeepAlive.instance.serverUTCTime * 1000).toDateString();
