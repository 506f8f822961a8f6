import { Account } from '@/cache/account/Account';
import { GameData } from '@/cache/account/GameData';
import { EventCenter } from '@/cache/EventCenter';
import { Model } from '@/cache/Model';
import { CommonConfig } from '@/core/config/CommonConfig';
import { BuildEnum, MainCityLockEnum } from '@/core/enum/BuildEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { clock, withCommas } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { Building } from '@/network/protocol/ProtocolMainCity';
import { LEADERS } from '@/rules/buildings';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { informOf } from '@/utils/inform';
import { warn } from '@/utils/warn';

/** Buildings that stand from a level of the main hall on; the server does not list them. */
const OPENED_BY_LEVEL: readonly [BuildEnum, number][] = [
  [BuildEnum.MANSION, CommonConfig.MANSION_SHOW_LV],
  [BuildEnum.ARENA, CommonConfig.ARENA_OPEN_LEVEL],
  [BuildEnum.PUB, CommonConfig.TAVERN_SHOW_LV],
];

/** The buildings of the main city and the queues that build them, as the server last told them. */
export class MainCity extends Model {
  /** The buildings by their ids, in the order in which they first came. */
  readonly buildMap = new Map<number, Building>();
  /** Seconds of work on each building queue when the list came; 0 or less: free. */
  timeList: number[] = [];
  timeNum = 0;
  cityLvlUpInfo: Answers['S_2_C_CITY_LVLUP'] | null = null;
  lockMainCity: Answers['S_2_C_MAIN_CITY_LOCK'] | null = null;

  private _timeStamp = 0;
  private _lockStamp = 0;
  /** Whether the server has told its date since the player logged in. */
  private _hasDate = false;

  constructor() {
    super('MainCity');
    this.hear(Protocol.S_2_C_CITY_INFOS, this._onCityInfos);
    this.hear(Protocol.S_2_C_CITY_INFO, ({ build_info }) => {
      for (const build of build_info) {
        this.buildMap.set(build.id, build);
      }
    });
    this.hear(Protocol.S_2_C_CITY_BUILD_TIME, this._onBuildTime);
    this.hear(Protocol.S_2_C_BUY_BUILD_LIST_RES, this._onQueueBought);
    this.hear(Protocol.S_2_C_CITY_LVLUP, this._onLevelUp);
    this.hear(Protocol.S_2_C_MAIN_CITY_LOCK, (info) => {
      this.lockMainCity = info;
      this._lockStamp = clock.now;
      EventCenter.instance.emit(EventEnum.UPDATE_MAIN_CITY_LOCK);
    });
    this.hear(Protocol.S_2_C_UPDATE_GAMETIME, this._onUpdateGameTime);
    this.hear(Protocol.S_2_C_FRAM_HARVEST, this._onHarvest);
    this.hear(Protocol.S_2_C_LOGIN_RESULT, () => {
      this._hasDate = false;
    });
  }

  // Buildings

  /** The level of the main hall, which is the player's own. */
  get level(): number {
    return this.getBuildLevelById(BuildEnum.MAIN_CITY);
  }

  getBuildLevelById(id: number): number {
    return this.buildMap.get(id)?.cur_level ?? 0;
  }

  getBuildIdByBuildType(type: BuildEnum): number {
    return [...this.buildMap.values()].find((build) => build.build_type === type)?.id ?? -1;
  }

  /** Opens the panel of the first building of a type, in place of another building's. */
  showBuildLevelView(type: BuildEnum): void {
    const id = this.getBuildIdByBuildType(type);
    if (id === -1) {
      warn('bug.other3');
      return;
    }
    const row = StaticData.instance.castleMap.getBuildById(id);
    if (row) {
      const level = this.getBuildLevelById(id);
      UIManager.instance.hide(ViewModule.BUILD_LEVEL_UP_VIEW);
      UIManager.instance.open(ViewModule.BUILD_LEVEL_UP_VIEW, level, row);
    }
  }

  // Building queues

  /** Seconds until a queue is free; one that does not exist never is. */
  getBuildTeamTime(index: number): number {
    const time = this.timeList[index];
    if (time === undefined) {
      return Number.MAX_VALUE;
    }
    const left = time - (clock.now - this._timeStamp) / 1000;
    return time > 0 && left > 0 ? Math.ceil(left) : 0;
  }

  /** Whether the queue was free when the list came. */
  isBuildTeam(index: number): boolean {
    return this.timeList[index] <= 0;
  }

  /** Free queues. */
  getBuildTeamCount(): number {
    return this.timeList.filter((_time, index) => this.getBuildTeamTime(index) === 0).length;
  }

  getBuildQueueCount(): number {
    return this.timeList.length;
  }

  /** Busy queues. */
  getBuildTeamCdCount(): number {
    return this.getBuildQueueCount() - this.getBuildTeamCount();
  }

  /** Adds free queues up to a number. */
  addBuildTeamTime(num: number): void {
    for (; this.timeNum < num; this.timeNum++) {
      this.timeList.push(0);
    }
  }

  /** Seconds until the lock has closed or opened. */
  get lockTime(): number {
    const { lock_time = 0 } = this.lockMainCity ?? {};
    return Math.max(0, lock_time - (clock.now - this._lockStamp) / 1000);
  }

  /** Whether the city has to stay where it is; that is so until the lock has opened. */
  get isLocked(): boolean {
    return (this.lockMainCity?.lock_type ?? 0) > 0;
  }

  getCityLockEnum(): MainCityLockEnum {
    if (!this.lockMainCity) {
      return MainCityLockEnum.NONE;
    }
    const { lock_type, lock_time } = this.lockMainCity;
    if (lock_type <= 0) {
      return lock_time > 0 ? MainCityLockEnum.LOCKING : MainCityLockEnum.NONE;
    }
    return lock_time > 0 ? MainCityLockEnum.UNLOCKING : MainCityLockEnum.LOCKED;
  }

  // Messages

  private _onCityInfos({ build_list }: Answers['S_2_C_CITY_INFOS']): void {
    for (const build of build_list) {
      this.buildMap.set(build.id, build);
    }
    this._raiseFollowers();
    this._openByLevel();
  }

  /** Gives the buildings without a level of their own that of their leaders. */
  private _raiseFollowers(): void {
    this._setBuild(BuildEnum.COIN_STORE, this.level);
    this._setBuild(BuildEnum.BARN, this.level);
    this._setBuild(BuildEnum.MINT, this.getBuildLevelById(BuildEnum.NAVY_HALL));
  }

  private _openByLevel(): void {
    for (const [id, level] of OPENED_BY_LEVEL) {
      if (this.level >= level) {
        this._setBuild(id, 0);
      }
    }
    EventCenter.instance.emit(EventEnum.UPDATE_CITY);
  }

  private _setBuild(id: BuildEnum, cur_level: number): void {
    this.buildMap.set(id, { id, build_type: id, cur_level });
  }

  private _onBuildTime({ nums, time_list }: Answers['S_2_C_CITY_BUILD_TIME']): void {
    this.timeNum = nums;
    this.timeList = time_list;
    this._timeStamp = clock.now;
    EventCenter.instance.emit(EventEnum.UPDATE_BUILD_TEAM_TIME);
  }

  private _onQueueBought({ result, build_list_num }: Answers['S_2_C_BUY_BUILD_LIST_RES']): void {
    if (result === 0) {
      this.addBuildTeamTime(build_list_num);
      EventCenter.instance.emit(EventEnum.UPDATE_BUILD_TEAM_TIME);
    }
  }

  private _onLevelUp(info: Answers['S_2_C_CITY_LVLUP']): void {
    this.cityLvlUpInfo = info;
    const build = this.buildMap.get(info.build_id);
    if (!build) {
      return;
    }
    const isDone = info.result === 0;
    if (isDone) {
      build.cur_level = info.level;
      this._raiseFollowers();
    }
    EventCenter.instance.emit(EventEnum.BUILD_LEVEL_UP);
    if (isDone && Object.values(LEADERS).includes(info.build_id)) {
      this._openByLevel();
    }
  }

  private _onUpdateGameTime({ year, season }: Answers['S_2_C_UPDATE_GAMETIME']): void {
    const calendar = GameData.instance;
    // The date that the player finds when he logs in is no new day: the server also tells what he has done on it.
    const isLater = this._hasDate;
    this._hasDate = true;
    if (calendar.year === year && calendar.season === season) {
      return;
    }
    if (isLater) {
      Account.get().role.beginDay();
    }
    calendar.year = year;
    calendar.season = season;
    EventCenter.instance.emit(EventEnum.UPDATE_GAMETIME);
  }

  private _onHarvest({ result, harvest }: Answers['S_2_C_FRAM_HARVEST']): void {
    if (result !== 0) {
      warn('build.panel.text9');
      return;
    }
    const { role } = Account.get();
    role.countHarvests(role.farmLandHarvestNum - 1);
    informOf(getText('build.panel.text7') + withCommas(harvest) + getText('build.panel.text8'));
  }
}
