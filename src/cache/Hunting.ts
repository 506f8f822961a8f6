import { Account } from '@/cache/account/Account';
import { EventEnum } from '@/core/enum/EventEnum';
import { BUILTIN_TASK_TYPE } from '@/core/enum/TypeEnum';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { EventCenter } from './EventCenter';
import { Model } from './Model';

/** The hunt: who hunts, how often he still may, and what the present run has brought. */
export class Hunting extends Model {
  moneyVal = 0;
  achieveVal = 0;
  orderVal = 0;
  arrowVal = 0;
  /** 0 or less: nobody hunts. */
  curGeneralId = 0;

  private _leftTimes = 0;
  private _allAnimalIds: readonly number[] = [];
  private _huntingRate = 0;
  /** The present run has been taken off the count. */
  private _isCounted = false;
  /** Runs that were left when the player asked for the next one, 0 if he has not. */
  private _leftBefore = 0;

  constructor() {
    super('Hunting');
    this.hear(Protocol.S_2_C_HUNTING_START, this._s2cHuntingStart);
    this.hear(Protocol.S_2_C_HUNTING_COUNT_INFO, this._s2cHuntingCountInfo);
    this.hear(Protocol.S_2_C_HUNTING_FINISH, this._s2cHuntingFinish);
    this.hear(Protocol.S_2_C_HUNTING_SELECT_HUNTER, this._s2cSelectHunter);
  }

  get leftTimes(): number {
    return this._leftTimes;
  }

  /** The animals of the run, in the order in which they appear. */
  get allAnimalIds(): readonly number[] {
    return this._allAnimalIds;
  }

  /** Multiplier of the hunt's rewards. */
  get huntingRate(): number {
    return this._huntingRate;
  }

  forgetGains(): void {
    this.moneyVal = 0;
    this.achieveVal = 0;
    this.orderVal = 0;
  }

  /** The player asks for a run. */
  awaitRun(): void {
    this._leftBefore = this._leftTimes;
  }

  private _s2cHuntingStart({ animalIds, huntingRate }: Answers['S_2_C_HUNTING_START']): void {
    this.forgetGains();
    this._allAnimalIds = animalIds;
    this._huntingRate = huntingRate;
    // Some servers tell the lowered count before the run itself.
    if (this._leftTimes >= this._leftBefore) {
      this._countDown();
    }
    this._leftBefore = 0;
    this._isCounted = true;
    EventCenter.instance.emit(EventEnum.HUNTING_START_GAME);
  }

  private _s2cHuntingCountInfo(info: Answers['S_2_C_HUNTING_COUNT_INFO']): void {
    const need_change = info.generalId !== this.curGeneralId;
    this.curGeneralId = info.generalId;
    this._leftTimes = info.leftCount;
    EventCenter.instance.emit(EventEnum.HUNTING_COUNT_INFO, { need_change });
  }

  private _s2cHuntingFinish(gains: Answers['S_2_C_HUNTING_FINISH']): void {
    if (Account.get().role.activity.isBuiltInExit(BUILTIN_TASK_TYPE.DOUBLE_GET)) {
      gains.geste *= 2;
    }
    this.moneyVal += gains.silverCoin;
    this.achieveVal += gains.geste;
    this.orderVal += gains.order;
    if (!this._isCounted) {
      this._countDown();
    }
    this._isCounted = false;
    EventCenter.instance.emit(EventEnum.HUNTING_UPDATE_BENEFIT, gains);
  }

  private _s2cSelectHunter({ generalId }: Answers['S_2_C_HUNTING_SELECT_HUNTER']): void {
    this.curGeneralId = generalId;
    EventCenter.instance.emit(EventEnum.HUNTING_CHANGE_GENERAL);
  }

  private _countDown(): void {
    this._leftTimes = Math.max(0, this._leftTimes - 1);
  }
}
