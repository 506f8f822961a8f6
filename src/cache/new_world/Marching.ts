import { KeepAlive } from '@/cache/connection/KeepAlive';
import { tellAside } from '@/core/common/tellAside';
import { NewWorldAutoFightStateEnum, NewWorldMoveStateEnum } from '@/core/enum/NewWorldEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { clock } from '@/engine';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { inform, informOf } from '@/utils/inform';
import { type MoveStatus, OwnTroop } from './OwnTroop';
import { Walk } from './Walk';

const { NORMAL, WALK } = NewWorldAutoFightStateEnum;

/** Milliseconds without an answer after which the server is asked for the troop's place. */
const ANSWER_TIMEOUT = 5000;
/** Milliseconds after which news of another place mean that the server has refused an order. */
const REFUSAL_DELAY = 1000;
/** Seconds by which the news of an arrival may be late. */
const ARRIVAL_DELAY = 3;

/** Leads the player's troop over several cities, one march at a time. */
export abstract class Marching extends OwnTroop {
  protected _autoFightStatus = NORMAL;
  protected _walk: Walk | null = null;

  /** Whether the player has chosen the target himself. */
  private _isMoveCity = false;
  /** City to which the troop was ordered while the answer is still missing; otherwise 0. */
  private _order = 0;
  /** Whether the server has sent the troop's place since the war began or the link was lost. */
  private _isInformed = true;
  /** Time of the last order or request. */
  private _askedAt = 0;
  /** Time of the first news since the order that name another city; otherwise 0. */
  private _doubtedAt = 0;

  /** Sends the troop to a city, which may be several roads away. */
  moveToCity(cityId: number): void {
    if (!UIManager.instance.getView(ViewModule.NEW_WORLD_VIEW)) {
      return;
    }
    if (this.isMarching) {
      inform('newworld.countrywar.info8');
      return;
    }
    this._isMoveCity = true;
    this._mapWalkToCity(this.curCityId, cityId);
  }

  protected _mapWalkToCity(from: number, to: number): void {
    this._walk = new Walk(from, to);
    if (this._walk.isPossible) {
      this._autoFightStatus = WALK;
    } else {
      this._stopWalk();
      informOf('找不到移动路径');
    }
  }

  protected _stopWalk(): void {
    this._isMoveCity = false;
    this._autoFightStatus = NORMAL;
  }

  /** Repeats an unanswered request for the troop's place, also after a lost link. */
  protected _keepInformed(): void {
    if (!Connection.get().connected) {
      this._isInformed = false;
      this._endOrder();
      this._askedAt = clock.now;
    } else if (this._doubtedAt && clock.now - this._doubtedAt > REFUSAL_DELAY) {
      this._onRefused();
    } else if (this._isWaiting && clock.now - this._askedAt > ANSWER_TIMEOUT) {
      this._askWhereabouts();
    }
  }

  /** Asks for the troop's place, which exists only in the new world. */
  protected _askWhereabouts(): void {
    this._isInformed = false;
    this._askedAt = clock.now;
    if (!this.isInOldWorld) {
      Connection.get().send(Protocol.C_2_S_NEWWORLD_REQUEST_PLAYER_MOVE_STATUS);
    }
  }

  /** Whether the troop stands in a city without an open order. */
  protected get _isFree(): boolean {
    return !this._isWaiting && this._hasArrived;
  }

  private get _isWaiting(): boolean {
    return this._order > 0 || !this._isInformed;
  }

  private get _hasArrived(): boolean {
    const { status, move_end_time } = this.moveStatus ?? IN_PLACE;
    const delay = status === NewWorldMoveStateEnum.IN_CITY ? 0 : ARRIVAL_DELAY;
    return KeepAlive.instance.serverUTCTime >= move_end_time + delay;
  }

  /** Orders the next march; returns false at the target. */
  protected _goOn(): boolean {
    const { _walk: walk, curCityId } = this;
    if (!walk || curCityId === walk.target) {
      return false;
    }
    const next = walk.nextAfter(curCityId);
    if (next) {
      this._march(next);
    } else {
      this._mapWalkToCity(curCityId, walk.target);
    }
    return true;
  }

  /** Orders a march, unless the last order is still unanswered. */
  protected _march(cityId: number): void {
    if (!this._order) {
      this._order = cityId;
      this._askedAt = clock.now;
      Connection.get().send(Protocol.C_2_S_NEWWORLD_MOVE_TO_CITY, { to_city_id: cityId });
    }
  }

  private _endOrder(): void {
    this._order = 0;
    this._doubtedAt = 0;
  }

  /** Places the troop at home for a new war, until the server has told more. */
  protected _muster(): void {
    this._endOrder();
    this._goHome();
    this._askWhereabouts();
  }

  protected override _followMarch(news: MoveStatus, isRecalled: boolean): void {
    const { status, to_city_id } = news;
    const { _order: order } = this;
    this._isInformed = true;
    if (order && order !== to_city_id && !isRecalled) {
      // Either a refusal, or news of a fight that have crossed the order.
      this._doubtedAt ||= clock.now;
      return;
    }
    this._endOrder();
    if (isRecalled) {
      this._stopWalk();
    } else if (
      this._isMoveCity &&
      to_city_id === this._walk?.target &&
      status === NewWorldMoveStateEnum.IN_CITY
    ) {
      this._stopWalk();
      const city = StaticData.instance.redLandMap.getCityName(to_city_id);
      tellAside(getText('newWorld.march.arrived', city));
    }
    this._leaveNowhere(order);
  }

  private _onRefused(): void {
    const { _order: order } = this;
    this._endOrder();
    if (this._autoFightStatus === WALK) {
      this._onHeldBack();
    }
    this._leaveNowhere(order);
  }

  /** Sends a troop home that stands in no city, unless it was just ordered there. */
  private _leaveNowhere(order: number): void {
    const isNowhere = this.moveStatus?.status === 0 && this.isWarFighting && this.hasLegion;
    if (isNowhere && this.myCityId && order !== this.myCityId) {
      this._march(this.myCityId);
    }
  }

  /** Ends the walk after the server has refused a march. */
  protected _onHeldBack(): void {
    this._stopWalk();
    inform('newWorld.march.refused');
  }
}

/** Initial state: the troop is at home. */
const IN_PLACE = { status: NewWorldMoveStateEnum.IN_CITY, move_end_time: 0 };
