import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { CDManager } from '@/cache/role/CDManager';
import { ask } from '@/core/common/ask';
import { tellAside } from '@/core/common/tellAside';
import { ConsumeTipEnum } from '@/core/enum/ConsumeTipEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import {
  CountryWarCdEnum,
  CountryWarCdTimeEnum,
  CountryWarStateEnum,
  NewWorldAutoFightEnum,
  NewWorldAutoFightStateEnum,
} from '@/core/enum/NewWorldEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { UpdateManager } from '@/core/manager/UpdateManager';
import { clock } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { NationalWarBattlePlayer } from '@/network/protocol/ProtocolNewWorld';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { MathUtil } from '@/utils/MathUtil';
import { MessageBox, MessageBoxOption } from '@/utils/MessageBox';
import { chooseTarget } from './chooseTarget';
import { Marching } from './Marching';
import type { MoveStatus } from './OwnTroop';
import { reportFight, reportWall } from './reportFight';
import { Walk } from './Walk';

const { NORMAL, WALK, WAIT, COUNTRY_WAR_FIGHT, RE_SEARCH } = NewWorldAutoFightStateEnum;

const UPDATE_KEY = 'NewWorldAutoFight';
/** Seconds between two steps of the automatic fight. */
const STEP_INTERVAL = 0.5;
/** Milliseconds between two requests for the state of a beaten troop. */
const RECOVERY_INTERVAL = 30_000;

/** Fights of the player's troop, either chosen by him or automatic while the war lasts. */
export abstract class AutoFight extends Marching {
  private _isAutoFight = false;
  /** Seconds since the last step. */
  private _gap = 0;
  /** Whether the troop has lost too often and waits until it has recovered. */
  private _isResting = false;
  /** Time of the last request for the recovery. */
  private _restedAt = 0;
  /** Cities without enemies, which the automatic fight skips. */
  private readonly _notEnemyCityIdAry = new Set<number>();
  /** Gathering call of the legion that the troop has already followed. */
  private _followedCall = '';

  private _battlePlayerAry: readonly NationalWarBattlePlayer[] = [];
  /** Parts of a list of enemies whose end has not come yet. */
  private _arriving: NationalWarBattlePlayer[] = [];

  constructor(name: string) {
    super(name);
    this.hear(Protocol.S_2_C_NEWWORLD_BATTLE_PLAYER_LIST_BEGIN, ({ battle_player_ary }) => {
      this._arriving.push(...battle_player_ary);
    });
    this.hear(Protocol.S_2_C_NEWWORLD_BATTLE_PLAYER_LIST_END, this._onBattlePlayerListEnd);
    this.hear(Protocol.S_2_C_NEWWORLD_ATTACK_ENEMY_TEAM, this._onAttackEnemyTeam);
    this.hear(Protocol.S_2_C_NEWWORLD_ATTACK_WALL, this._onAttackWall);
  }

  override destroy(): void {
    UpdateManager.instance.unRegisterUpdate(UPDATE_KEY);
  }

  // Manual fights

  /** Enemies in the player's city, by the last request. */
  get battlePlayerAry(): readonly NationalWarBattlePlayer[] {
    return this._battlePlayerAry;
  }

  /** Asks for the enemies in the player's city. */
  reqAttackTeam(): void {
    const { C_2_S_NEWWORLD_REFRESH_TEAM, S_2_C_NEWWORLD_BATTLE_PLAYER_LIST_END } = Protocol;
    this._arriving = [];
    ask(C_2_S_NEWWORLD_REFRESH_TEAM, {}, S_2_C_NEWWORLD_BATTLE_PLAYER_LIST_END);
  }

  /** Attacks an enemy by his `index`. */
  reqAttack(battle_index: number): void {
    const { C_2_S_NEWWORLD_ATTACK_ENEMY_TEAM, S_2_C_NEWWORLD_ATTACK_ENEMY_TEAM } = Protocol;
    ask(C_2_S_NEWWORLD_ATTACK_ENEMY_TEAM, { battle_index }, S_2_C_NEWWORLD_ATTACK_ENEMY_TEAM);
  }

  reqAttackWall(): void {
    ask(Protocol.C_2_S_NEWWORLD_ATTACK_WALL, {}, Protocol.S_2_C_NEWWORLD_ATTACK_WALL);
  }

  // Automatic fights

  get isAutoFight(): boolean {
    return this._isAutoFight;
  }

  /** Whether an automatic fight has found no way to an enemy, and waits for the player. */
  get isIdle(): boolean {
    return this._isAutoFight && this._autoFightStatus === NORMAL;
  }

  /** Switches automatic fighting off, or asks the player whether to switch it on. */
  autoFight(isAuto: boolean, type: NewWorldAutoFightEnum): void {
    if (!isAuto) {
      this._autoFightStatus = NORMAL;
      this._setAutoFight(false);
      return;
    }
    const cityId = this.curCityId;
    const option = new MessageBoxOption(getText('newworld.countrywar.info2'));
    option.consumeTip = ConsumeTipEnum.NEW_WORLD_AUTO_FIGHT;
    option.success = () => this._prepareAutoFight(cityId, type);
    // If the player refuses, the tapped switch goes back to off.
    option.fail = () => this._setAutoFight(false);
    MessageBox.Show(option);
  }

  /**
   * Calls back at once, or after the player has agreed to end an automatic fight that is in the
   * way.
   */
  checkAutoFight(callback: () => void): boolean {
    if (!this._isAutoFight) {
      return false;
    }
    MessageBox.Show(getText('newworld.countrywar.info7'), '', () => {
      this.cancelAutoMask();
      callback();
    });
    return true;
  }

  cancelAutoMask(): void {
    this.autoFight(false, NewWorldAutoFightEnum.NEW_WORLD);
    inform('newWorld.auto.cancel');
  }

  /** Stops the automatic fight when the player leaves the new world. */
  protected _standDown(): void {
    this._stopWalk();
    this._setAutoFight(false);
  }

  private _setAutoFight(isAuto: boolean): void {
    this._isAutoFight = isAuto;
    EventCenter.instance.emit(EventEnum.NEW_WORLD_AUTO_FIGHT_STATE);
  }

  /** Starts an automatic fight; right after an attack it waits for the next step. */
  private _prepareAutoFight(cityId: number, type: NewWorldAutoFightEnum): void {
    const isInScene = type === NewWorldAutoFightEnum.NEW_WORLD_COUNTRY_WAR;
    this._autoFightStatus = isInScene ? COUNTRY_WAR_FIGHT : RE_SEARCH;
    this._setAutoFight(true);
    this._autoFightCallback(cityId, type);
  }

  /** Starts the automatic fight. */
  private _autoFightCallback(cityId: number, type: NewWorldAutoFightEnum): void {
    if (CDManager.instance.getCDTime(CountryWarCdEnum.ATTACK_CD) > 0) {
      return;
    }
    if (type === NewWorldAutoFightEnum.NEW_WORLD_COUNTRY_WAR) {
      this._autoFightStatus = COUNTRY_WAR_FIGHT;
      startAttackCd();
    } else if (this.countryWarState === CountryWarStateEnum.COUNTRY_WAR_READY) {
      this._autoFightStatus = WAIT;
    } else {
      this._mapWalkToCity(cityId, this._getAssemblyCity(cityId) || this._getNearestCity(cityId));
    }
  }

  protected override _mapWalkToCity(from: number, to: number): void {
    super._mapWalkToCity(from, to);
    if (this.isIdle) {
      tellAside(getText('newWorld.auto.idle'), false);
      EventCenter.instance.emit(EventEnum.NEW_WORLD_AUTO_FIGHT_STATE);
    }
  }

  /** City at which the legion gathers; each call is followed once. */
  private _getAssemblyCity(cityId: number): number {
    const { assembleCityId, assembleCd } = this;
    const call = `${assembleCityId} ${assembleCd}`;
    const isNew = call !== this._followedCall;
    this._followedCall = call;
    return isNew && new Walk(cityId, assembleCityId).isPossible ? assembleCityId : 0;
  }

  /** Nearest city with a fight. When none is left, the skipped cities are tried again. */
  private _getNearestCity(cityId: number): number {
    const target = chooseTarget(this, cityId, this._notEnemyCityIdAry);
    if (target || !this._notEnemyCityIdAry.size) {
      return target;
    }
    this._notEnemyCityIdAry.clear();
    return chooseTarget(this, cityId, this._notEnemyCityIdAry);
  }

  // Steps of the automatic fight, which go on whatever screen is open

  protected override _followWar(wasFighting: boolean): void {
    if (!this.isWarFighting) {
      UpdateManager.instance.unRegisterUpdate(UPDATE_KEY);
      return;
    }
    UpdateManager.instance.registerUpdate(UPDATE_KEY, (dt) => this._onAutoFightUpdate(dt));
    if (!wasFighting) {
      this._notEnemyCityIdAry.clear();
      if (!this._isAutoFight) {
        // The last war may have cut short a walk.
        this._stopWalk();
      }
      // Every war begins at home, except for players who join it later.
      this._muster();
    }
  }

  private _onAutoFightUpdate(dt: number): void {
    this._gap += dt;
    if (this._gap < STEP_INTERVAL) {
      return;
    }
    this._gap = 0;
    this._keepInformed();
    if (this._isFree && !this._hasToRest()) {
      this._takeStep();
    }
  }

  private _takeStep(): void {
    switch (this._autoFightStatus) {
      case WALK:
        if (!this._goOn() && this._isAutoFight) {
          this._seekEnemies();
        }
        break;
      case WAIT:
      case RE_SEARCH:
        this._autoFightCallback(this.curCityId, NewWorldAutoFightEnum.NEW_WORLD);
        break;
      case COUNTRY_WAR_FIGHT:
        this._seekEnemies();
        break;
    }
  }

  private _hasToRest(): boolean {
    const wasResting = this._isResting;
    this._isResting = this._isAutoFight && this.moveStatus !== null && this.curlife <= 0;
    if (this._isResting) {
      this._waitForRecovery();
    }
    if (this._isResting && !wasResting) {
      tellAside(getText('newWorld.auto.rests'), false);
    }
    return this._isResting;
  }

  private _waitForRecovery(): void {
    if (clock.now - this._restedAt > RECOVERY_INTERVAL) {
      this._restedAt = clock.now;
      this._askWhereabouts();
    }
  }

  private _seekEnemies(): void {
    if (CDManager.instance.getCDTime(CountryWarCdEnum.ATTACK_CD) <= 0) {
      startAttackCd();
      this.reqAttackTeam();
    }
  }

  private _onBattlePlayerListEnd({
    city_id,
  }: Answers['S_2_C_NEWWORLD_BATTLE_PLAYER_LIST_END']): void {
    this._battlePlayerAry = this._arriving;
    this._arriving = [];
    const enemies = this._battlePlayerAry;
    if (!this._isAutoFight) {
      EventCenter.instance.emit(EventEnum.NEW_WORLD_BATTLE_PLAYER_UPDATE, { city_id });
    } else if (enemies.length) {
      this.reqAttack(enemies[MathUtil.randomRangeInt(0, enemies.length - 1)].index);
    } else {
      this._onNoEnemies();
    }
  }

  /** Attacks the wall when no enemies are left, unless the city is the player's own country's. */
  private _onNoEnemies(): void {
    const city = this.getCityInfo(this.curCityId);
    const isHostile = city !== null && city.countryId !== Account.get().role.countryId;
    if (isHostile && city.curDefend > 0) {
      this.reqAttackWall();
    } else if (!UIManager.instance.getView(ViewModule.NEW_WORLD_COUNTRY_WAR_VIEW)) {
      this._leaveOut(this.curCityId);
    }
  }

  private _leaveOut(cityId: number): void {
    this._notEnemyCityIdAry.add(cityId);
    this._autoFightStatus = RE_SEARCH;
  }

  /** Keeps the automatic fight running after the troop was sent home. */
  protected override _followMarch(status: MoveStatus, isRecalled: boolean): void {
    super._followMarch(status, isRecalled);
    if (isRecalled && this._isAutoFight) {
      this._autoFightStatus = RE_SEARCH;
    }
  }

  protected override _onHeldBack(): void {
    if (this._isAutoFight && this._walk) {
      this._leaveOut(this._walk.target);
    } else {
      super._onHeldBack();
    }
  }

  // Results

  private _onAttackEnemyTeam(data: Answers['S_2_C_NEWWORLD_ATTACK_ENEMY_TEAM']): void {
    if (data.result !== 0) {
      this._tellRefusal();
      return;
    }
    this._takeScore(data);
    if (this._isAutoFight) {
      reportFight(data.history[0]);
    }
    EventCenter.instance.emit(EventEnum.NEW_WORLD_ATTACK_RETURN, { data });
  }

  private _tellRefusal(): void {
    if (this._isAutoFight) {
      tellAside(getText('newworld.countrywar.info6'), false);
    } else {
      inform('newworld.countrywar.info6');
    }
  }

  /**
   * Reports an attack on the wall. Unlike one on a troop, it has taken place even with a `result`
   * below 0.
   */
  private _onAttackWall(data: Answers['S_2_C_NEWWORLD_ATTACK_WALL']): void {
    if (data.result > 0) {
      this._tellRefusal();
      if (this._isAutoFight) {
        this._leaveOut(this.curCityId);
      }
      return;
    }
    this._takeScore(data);
    if (this._isAutoFight) {
      reportWall(this.getCityInfo(data.city_id));
    }
    EventCenter.instance.emit(EventEnum.NEW_WORLD_ATTACK_WALL, { data });
  }
}

function startAttackCd(): void {
  CDManager.instance.updateCD(CountryWarCdEnum.ATTACK_CD, CountryWarCdTimeEnum.ATTACK_CD);
}
