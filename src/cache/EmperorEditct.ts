import { Account } from '@/cache/account/Account';
import { GET_STATUS } from '@/core/enum/EmperorEdictEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { ACTIVITY_TYPE, type REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import {
  type PassPortTaskInfo,
  Protocol_S2C_PassportInfo,
} from '@/network/protocol/ProtocolEmperorEdict';
import {
  EACH_FIFTH,
  EACH_LATER,
  nextFifth,
  readMark,
  rewardLevelsOf,
  TAKEN,
} from '@/rules/emperorEdict';
import type { PassTaskRow } from '@/static_data/PassPortDataJson';
import { StaticData } from '@/static_data/StaticData';
import type { EdictLevel, EdictTriple } from './activity/ActivityInfos';
import { EventCenter } from './EventCenter';
import { Model } from './Model';

/** Reward of the edict. */
export interface SingleReward {
  readonly costType: REWARD_GOODS_TYPE;
  /** The item or resource within its kind. */
  readonly tag: number;
  readonly num: number;
}

type Rewards = readonly SingleReward[];
export type PassTasks = readonly Readonly<PassPortTaskInfo>[];

/** The key of a reward that no screen shows. */
const EXTRA = -100;
/** The answer where no level is special. */
const NO_SPECIAL = -10;

/** The emperor's edict of this season: what its levels bring to everybody and to the higher rank, and how far the player is. */
export class EmperorEditct extends Model {
  private _maxLv = 0;
  private readonly _allLv: number[] = [];
  private readonly _specialRewards = new Map<number, Rewards>();
  private readonly _oRewards = new Map<number, Rewards>();
  private readonly _sRewards = new Map<number, Rewards>();
  private _passportInfo: Answers['S_2_C_PASSPORT_INFO'] = new Protocol_S2C_PassportInfo();
  private _costGold = 0;
  private _costMark: number | string = '';
  private _dayTasks: PassPortTaskInfo[] = [];
  private _weekTasks: PassPortTaskInfo[] = [];
  private _isCalling = false;

  constructor() {
    super('EmperorEditct');
    this.on(EventEnum.PASSPORT, this._initData);
    this.hear(Protocol.S_2_C_PASSPORT_INFO, this._s2cPassportInfo);
    this.hear(Protocol.S_2_C_PASSPORT_DAYLY_TASK_INFO, this._s2cPassportDaylyTaskInfo);
    this.hear(Protocol.S_2_C_PASSPORT_WEEK_TASK_INFO, this._s2cPassportWeekTaskInfo);
    this.hear(Protocol.S_2_C_PASSPORT_GET_TASK_REWARD, this._s2cPassportGetTaskReward);
    this.hear(Protocol.S_2_C_PASSPORT_USE_SECRETORDER, this._s2cPassportUseSecretOrder);
  }

  /** The last level with rewards of its own. */
  get maxLv(): number {
    return this._maxLv;
  }

  /** The levels to be shown; at the end those that stand for all later ones. */
  get allLv(): readonly number[] {
    return this._allLv;
  }

  /** Special rewards of the higher rank, by level. */
  get specialRewards(): ReadonlyMap<number, Rewards> {
    return this._specialRewards;
  }

  /** Rewards by level: for everybody, and additional ones for the higher rank. */
  get oRewards(): ReadonlyMap<number, Rewards> {
    return this._oRewards;
  }
  get sRewards(): ReadonlyMap<number, Rewards> {
    return this._sRewards;
  }

  /** Player's progress. Screens share this record, so that a change in one is seen by all. */
  get passportInfo(): Answers['S_2_C_PASSPORT_INFO'] {
    return this._passportInfo;
  }

  get costGold(): number {
    return this._costGold;
  }

  /** The price of the higher rank, as players read it. */
  get costMark(): number | string {
    return this._costMark;
  }

  get dayTasks(): PassTasks {
    return this._dayTasks;
  }
  get weekTasks(): PassTasks {
    return this._weekTasks;
  }

  // Waiting rewards

  /** Whether all that he has reached is taken, also what the higher rank has brought him late. */
  get isAllDrawn(): boolean {
    const { level, drawLevel, senior } = this._passportInfo;
    const drawn = readMark(drawLevel);
    return drawn.level === level && drawn.isSenior === senior > 0;
  }

  hasTaskReward(isDay: boolean): boolean {
    const tasks = isDay ? this._dayTasks : this._weekTasks;
    return tasks.some(({ ident, progress }) => {
      const row = this.getTaskRow(ident, isDay);
      return row !== null && progress >= row.taskData;
    });
  }

  hasReward(): boolean {
    return !this.isAllDrawn || this.hasTaskReward(true) || this.hasTaskReward(false);
  }

  getTaskRow(ident: number, isDay: boolean): PassTaskRow | null {
    const { passPortData } = StaticData.instance;
    return isDay
      ? passPortData.getDayTaskInfoByIdent(ident)
      : passPortData.getWeekTaskInfoByIdent(ident);
  }

  // Levels

  /** The level behind the last described one whose reward is the next to be taken; the type is the one that stands for it. */
  getNextOverLv(senior_type: boolean, type: number): number {
    const { drawLevel, senior } = this._passportInfo;
    const drawn = senior_type && senior === 0 ? 0 : readMark(drawLevel).level;
    const base = Math.max(this._maxLv, drawn);
    if (type === EACH_LATER) {
      return base + 1;
    }
    return type === EACH_FIFTH ? nextFifth(base) : base;
  }

  /** Whether the player has the higher rank at all plays no part. */
  getGetState(senior_type: boolean, lv: number): GET_STATUS {
    const { level, drawLevel } = this._passportInfo;
    const drawn = readMark(drawLevel);
    const wanted = lv < 0 ? this.getNextOverLv(senior_type, lv) : lv;
    if (level < wanted) {
      return GET_STATUS.LV_NOT_ENOUGH;
    }
    if (senior_type && !drawn.isSenior) {
      return GET_STATUS.CAN_GET;
    }
    return wanted > drawn.level ? GET_STATUS.CAN_GET : GET_STATUS.HAS_GET;
  }

  getNextSpecialLv(): number | null {
    const { level } = this._passportInfo;
    if (this._specialRewards.size === 0) {
      return NO_SPECIAL;
    }
    if (level <= this._maxLv) {
      return this._nextSpecial() ?? null;
    }
    if (this._specialRewards.has(EACH_LATER)) {
      return level + 1;
    }
    return this._specialRewards.has(EACH_FIFTH) ? this.getNextOverLv(true, EACH_FIFTH) : null;
  }

  getNextSpecialReward(): SingleReward | null {
    const special = this._specialRewards;
    if (this._passportInfo.level > this._maxLv) {
      return (special.get(EACH_LATER) ?? special.get(EACH_FIFTH))?.[0] ?? null;
    }
    return greatest(special.get(this._nextSpecial() ?? 0));
  }

  /** The great ones among the rewards of the higher rank that lie between two claim marks. */
  getSpecialRewardsBetween(from: number, to: number): SingleReward[] {
    const [before, after] = [readMark(from), readMark(to)];
    const drawn = before.isSenior ? before.level : 0;
    const last = after.isSenior ? after.level : 0;
    return [...this._specialRewards]
      .filter(([level]) => level > drawn && level <= last)
      .flatMap(([, rewards]) => greatest(rewards) ?? []);
  }

  private _nextSpecial(): number | undefined {
    const { level } = this._passportInfo;
    return [...this._specialRewards.keys()]
      .sort((one, other) => one - other)
      .find((special) => special > Math.max(0, level));
  }

  /** Number of waiting rewards below the player's own level that a negative level stands for. */
  getOverLvRewardNum(senior_type: boolean, lv: number): number {
    const { level } = this._passportInfo;
    let count = 0;
    for (let each = this.getNextOverLv(senior_type, lv); each < level; each++) {
      if (rewardLevelsOf(each, this._maxLv).at(-1) === lv) {
        count++;
      }
    }
    return count;
  }

  /** Rewards of a number of further levels. */
  getRewardsBuyGet(lv: number): Rewards[] {
    const { level, senior } = this._passportInfo;
    const levels = Array.from({ length: lv }, (_, index) => level + 1 + index);
    return levels
      .flatMap((each) => rewardLevelsOf(each, this._maxLv))
      .flatMap((key) => {
        const ordinary = this._oRewards.get(key) ?? [];
        return senior > 0 ? [ordinary, this._sRewards.get(key) ?? []] : [ordinary];
      });
  }

  // Offers of the season

  private _initData(): void {
    const offer = Account.get().role.activity.getActivityInfo(ACTIVITY_TYPE.PASSPORT);
    this._allLv.length = 0;
    // A new season may have other great rewards.
    for (const rewards of [this._specialRewards, this._oRewards, this._sRewards]) {
      rewards.clear();
    }
    for (const row of offer?.limitLevel ?? []) {
      // Rows without a level only show what there is.
      if (row.level) {
        this._allLv.push(row.level);
        this._describe(row.level, row);
      }
    }
    for (const row of offer?.specialSmallLevel ?? []) {
      this._describe(EACH_LATER, row);
    }
    for (const row of offer?.specialBigLevel ?? []) {
      this._describe(EACH_FIFTH, row);
    }
    for (const triple of offer?.level ?? []) {
      this._sRewards.set(EXTRA, [toReward(triple)]);
    }
    this._costGold = offer?.costgold ?? this._costGold;
    this._costMark = offer?.costmark ?? this._costMark;
    this._maxLv = this._allLv.at(-1) ?? 0;
    this._allLv.push(EACH_LATER, EACH_FIFTH);
  }

  private _describe(level: number, row: EdictLevel): void {
    const senior = (row.specialRewards ?? []).map(toReward);
    this._oRewards.set(level, (row.ordinaryReward ?? []).map(toReward));
    this._sRewards.set(level, senior);
    if (row.key === 1) {
      this._specialRewards.set(level, senior);
    }
  }

  // News

  private _s2cPassportInfo(info: Answers['S_2_C_PASSPORT_INFO']): void {
    this._passportInfo = info;
    EventCenter.instance.emit(EventEnum.PASSPORT_INFO);
    this._announce();
  }

  private _s2cPassportDaylyTaskInfo(info: Answers['S_2_C_PASSPORT_DAYLY_TASK_INFO']): void {
    this._dayTasks = info.PassPortTaskInfo;
    this._announce();
  }

  private _s2cPassportWeekTaskInfo(info: Answers['S_2_C_PASSPORT_WEEK_TASK_INFO']): void {
    this._weekTasks = info.PassPortTaskInfo;
    this._announce();
  }

  private _s2cPassportGetTaskReward({
    bDayReward,
    ident,
  }: Answers['S_2_C_PASSPORT_GET_TASK_REWARD']): void {
    this._setProgress(ident, bDayReward === 1, TAKEN);
  }

  private _s2cPassportUseSecretOrder({
    bDayTask,
    taskId,
  }: Answers['S_2_C_PASSPORT_USE_SECRETORDER']): void {
    const isDay = bDayTask === 1;
    this._setProgress(taskId, isDay, this.getTaskRow(taskId, isDay)?.taskData ?? 0);
  }

  /** A server need not send the whole list again for one task. */
  private _setProgress(ident: number, isDay: boolean, progress: number): void {
    const tasks = isDay ? this._dayTasks : this._weekTasks;
    const task = tasks.find((each) => each.ident === ident);
    if (task) {
      task.progress = progress;
    }
    this._announce();
  }

  /** The city calls for the player as long as something waits. */
  private _announce(): void {
    const isCalling = this.hasReward();
    if (isCalling === this._isCalling) {
      return;
    }
    this._isCalling = isCalling;
    EventCenter.instance.emit(EventEnum.ACTIVITY_POINT_CHECK, ACTIVITY_TYPE.PASSPORT);
  }
}

/** Greatest reward of a level, which is the second one if there are several. */
const greatest = ([first, second = first]: Rewards = []): SingleReward | null => second ?? null;

const toReward = ([costType = 0, tag = 0, num = 0]: EdictTriple): SingleReward => ({
  costType,
  tag,
  num,
});
