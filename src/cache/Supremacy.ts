import { Account } from '@/cache/account/Account';
import { KeepAlive } from '@/cache/connection/KeepAlive';
import { ColorConfig } from '@/core/config/ColorConfig';
import { EventEnum } from '@/core/enum/EventEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import {
  type SUPREMACY_FUNTION_TYPE,
  SupremacyRewardState,
  SupremacyRewardType,
} from '@/core/enum/SupremacyEnum';
import { NewGuideMgr } from '@/core/manager/NewGuideMgr';
import { UpdateManager } from '@/core/manager/UpdateManager';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { SupremacyState } from '@/network/protocol/ProtocolSupremacy';
import { StaticData } from '@/static_data/StaticData';
import type { SupremacyFunctionRow } from '@/static_data/SupremacyJson';
import { Formula } from '@/utils/Formula';
import { getText } from '@/utils/getText';
import { informOf } from '@/utils/inform';
import { StringUtil } from '@/utils/StringUtil';
import { EventCenter } from './EventCenter';
import { Model } from './Model';

/** Server's numbers for the state of a reward. */
enum RewardCode {
  REACH = 1,
  FINISH = 2,
}

/** Seconds between two reports of the fight power. */
const REPORT_PAUSE = 10;

/** The stages through which the whole server rises; each opens functions of the game. */
export class Supremacy extends Model {
  /** The stage that the server is at; 0 before the first list. */
  curState = 0;
  /** The stage that the supremacy window shows. */
  curChooseState = 0;
  /** Lowers some level limits. */
  isSupremacySkill = false;

  private readonly _states = new Map<number, SupremacyState>();
  /** The server wants to hear when the fight power has reached this; 0: nothing wanted. */
  private _powerBound = 0;
  private _powerStamp = 0;

  constructor() {
    super('Supremacy');
    this.hear(Protocol.S_2_C_SUPREMACY_LIST_INFO, this.stateListInfo);
    this.hear(Protocol.S_2_C_SUPREMACY_FIRST_INFO, this.firstInfoAck);
    this.hear(Protocol.S_2_C_SUPREMACY_DRAW_REWARD, this.drawRewardAck);
    this.hear(Protocol.S_2_C_SUPREMACY_REQ_CLIENT_NOTIFY_CHARCTER_POWER, this.notifyCharPower);
    this.hear(Protocol.S_2_C_SUPREMACY_SKILL_STAT, this.onSkillStat);
    this.on(EventEnum.ON_COMMON_MENU_CREATE, this._commonMenuCreate);
    UpdateManager.instance.registerUpdate('Supremacy', () => this._update());
  }

  // Stages

  stateInfo(id: number): SupremacyState | undefined {
    return this._states.get(id);
  }

  /** A stage is over once the server has gone on to a later one, or its time is up. */
  isStateFinish(id: number): boolean {
    const endTime = this.stateInfo(id)?.endTime ?? 0;
    return id < this.curState || (endTime > 0 && endTime < KeepAlive.instance.serverUTCTime);
  }

  isOpen(): boolean {
    return this._states.size > 0 && !this.isClosed();
  }

  /** The last stage is over and nothing is left to be drawn. */
  isClosed(): boolean {
    const ids = [...this._states.keys()];
    return ids.length > 0 && ids.every((id) => this.isStateFinish(id)) && !this.hasTotalRedPoint();
  }

  /** Whether some stage's reward can be drawn. */
  hasTotalRedPoint(): boolean {
    return [...this._states.keys()].some((id) => this.hasReward(id));
  }

  /** Whether one of a stage's rewards can be drawn. */
  hasReward(id: number): boolean {
    return (
      this.stateInfo(id)?.firstReward === RewardCode.REACH ||
      this.globalRewardState(id) === SupremacyRewardState.REACH
    );
  }

  /** The state of the reward that the whole server gets. */
  globalRewardState(id: number): SupremacyRewardState {
    const { endTime = 0, globalReward = 0 } = this.stateInfo(id) ?? {};
    if (endTime === 0) {
      return SupremacyRewardState.UNREACH;
    }
    if (globalReward === RewardCode.FINISH) {
      return SupremacyRewardState.FINISH;
    }
    const isOver = endTime < KeepAlive.instance.serverUTCTime;
    return globalReward === RewardCode.REACH && isOver
      ? SupremacyRewardState.REACH
      : SupremacyRewardState.UNREACH;
  }

  // Gates

  /** Whether a function of the game is open; if not, the player reads why. */
  isFunctionOpen(type: SUPREMACY_FUNTION_TYPE, notice = true): boolean {
    const row = StaticData.instance.supremacy.getFunctionInfoByType(type);
    if (this._states.size === 0 || !row) {
      return false;
    }
    if (Account.get().role.level < row.limitLevel) {
      if (notice) {
        this._tellLevel(row.limitLevel);
      }
      return false;
    }
    if (row.obj?.allways_pass || this._isStageDone(type)) {
      return true;
    }
    if (notice) {
      this._tellStage(row);
    }
    return false;
  }

  /** The first listed stage that holds the function decides; one that no stage holds is open. */
  private _isStageDone(type: SUPREMACY_FUNTION_TYPE): boolean {
    const stage = StaticData.instance.supremacy
      .getAllTasks()
      .find(
        ({ ident, Functions }) =>
          this._states.has(ident) && Functions?.[0].Function.some((entry) => entry.type === type),
      );
    return !stage || this.isStateFinish(stage.ident);
  }

  private _tellLevel(level: number): void {
    const text = getText('dailyMission.text');
    informOf(text.replace('{0}', StringUtil.rich(level, ColorConfig.RED)));
  }

  private _tellStage(row: SupremacyFunctionRow): void {
    const stage = StaticData.instance.supremacy.getTaskByFuntion(row);
    if (!stage) {
      return;
    }
    const name = StringUtil.rich(stage.name, ColorConfig.RED);
    const ident = StringUtil.rich(stage.ident, ColorConfig.RED);
    const text = getText('supremacy.task.text_10');
    informOf(text.replace('{0}', name).replace('{1}', ident).replace('{0}', name));
  }

  // Messages

  stateListInfo(info: Answers['S_2_C_SUPREMACY_LIST_INFO']): void {
    this.curState = info.curStateId;
    this._states.clear();
    for (const state of info.stateInfos) {
      this._states.set(state.stateId, state);
    }
    if (!this.isClosed() && !NewGuideMgr.instance.isGuideStart) {
      EventCenter.instance.emit(EventEnum.SUPREMACY_ON_LIST_INFO, info);
    }
  }

  firstInfoAck(info: Answers['S_2_C_SUPREMACY_FIRST_INFO']): void {
    EventCenter.instance.emit(EventEnum.SUPREMACY_ON_FIRST_INFO, info);
  }

  drawRewardAck(info: Answers['S_2_C_SUPREMACY_DRAW_REWARD']): void {
    const state = this.stateInfo(info.stateId);
    if (state && info.rewardType === SupremacyRewardType.SERVER) {
      state.globalReward = RewardCode.FINISH;
    } else if (state) {
      state.firstReward = RewardCode.FINISH;
    }
    EventCenter.instance.emit(EventEnum.SUPREMACY_ON_TAKE_REWAD, info);
    this._emitRedPoint();
  }

  notifyCharPower({
    powerBound,
  }: Answers['S_2_C_SUPREMACY_REQ_CLIENT_NOTIFY_CHARCTER_POWER']): void {
    this._powerBound = powerBound;
  }

  onSkillStat({ isOpen }: Answers['S_2_C_SUPREMACY_SKILL_STAT']): void {
    this.isSupremacySkill = isOpen !== 0;
  }

  private _commonMenuCreate(menuId: number): void {
    if (menuId === MOUDLE_TYPE.MODULE_SUPREMACY) {
      this._emitRedPoint();
    }
  }

  private _emitRedPoint(): void {
    EventCenter.instance.emit(EventEnum.ON_COMMON_MENU_REDPOINT_STATE_CHANGE, {
      menu_id: MOUDLE_TYPE.MODULE_SUPREMACY,
      is_show: this.hasTotalRedPoint(),
    });
  }

  /** Tells the server once that the wanted fight power has been reached. */
  private _update(): void {
    if (this._powerBound <= 0) {
      return;
    }
    const now = KeepAlive.instance.serverUTCTime;
    if (this._powerStamp <= 0) {
      this._powerStamp = now;
      return;
    }
    if (now - this._powerStamp < REPORT_PAUSE || Formula.computeTotalPower() < this._powerBound) {
      return;
    }
    this._powerStamp = now;
    this._powerBound = 0;
    Connection.get().send(Protocol.C_2_S_SUPREMACY_UPDATE_CHARACTER_POWER);
  }
}
