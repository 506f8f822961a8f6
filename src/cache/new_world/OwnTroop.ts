import { Account } from '@/cache/account/Account';
import { KeepAlive } from '@/cache/connection/KeepAlive';
import { EventCenter } from '@/cache/EventCenter';
import { EventEnum } from '@/core/enum/EventEnum';
import { NEW_WORLD_LEGION_POS, NewWorldMoveStateEnum } from '@/core/enum/NewWorldEnum';
import { COUNTRY_TYPE, NEW_WORLD_PALYER_STATUS } from '@/core/enum/TypeEnum';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { inform } from '@/utils/inform';
import { warn } from '@/utils/warn';
import { CountryWar } from './CountryWar';

const { OLD_WORLD } = NEW_WORLD_PALYER_STATUS;

/** Seconds by which the player's clock can differ from the server's. */
const CLOCK_LAG = 2;

export type MoveStatus = Answers['S_2_C_NEWWORLD_PLAYER_MOVE_STATUS'];

/** The player's troop: its legion, its place and its state in the war. */
export abstract class OwnTroop extends CountryWar {
  /** Id of the player's legion, or of his country if he has none. */
  myLegionId = 0;
  legionPosition = NEW_WORLD_LEGION_POS.COMMON;
  /** Earliest time for the legion's next move; in server seconds, like all times here. */
  legionMoveTime = 0;
  /** City at which the legion gathers; 0 for none. */
  assembleCityId = 0;
  /** Earliest time for the next gathering. */
  assembleCd = 0;

  /** Player's points in the war. */
  curIntegral = 0;
  /** Number of defeats that the troop can still take. */
  curlife = 0;

  private _playerStatus: number = OLD_WORLD;
  private _myCityId = 0;
  private _toCityId = 0;
  private _moveStatus: MoveStatus | null = null;

  constructor(name: string) {
    super(name);
    this.hear(Protocol.S_2_C_NEWWORLD_PLAYER_MOVE_STATUS, this._s2cNewWorldPlayerMoveStatus);
    this.hear(Protocol.S_2_C_NEWWORLD_LEGION_MOVE_TO_CITY_INFORM, this._onLegionMoved);
    // Not every server sends a new member the home of his legion separately.
    this.hear(Protocol.S_2_C_NEWWORLD_LEGION_DETAIL_INFO, ({ id, city_id }) => {
      if (id > 0 && city_id > 0 && city_id !== this.myCityId) {
        this._settle(id, city_id);
      }
    });
    this.hear(Protocol.S_2_C_NEWWORLD_SETUP_ASSEMBLY_CITY, this._onAssembly);
    this.hear(Protocol.S_2_C_NEWWORLD_NOTICE_ENEMY_TEAM, this._onAttacked);
    this.hear(Protocol.S_2_C_NEWWORLD_SAVE_BATTLE_FORMATION, this._onSaveBattleFormation);
  }

  /** World in which the player is, a `NEW_WORLD_PALYER_STATUS`. */
  get playerStatus(): number {
    return this._playerStatus;
  }
  set playerStatus(status: number) {
    this._playerStatus = status;
    EventCenter.instance.emit(EventEnum.NEW_WORLD_PLAYER_STATUS);
  }

  get isInOldWorld(): boolean {
    return this.playerStatus === OLD_WORLD;
  }

  // The legion

  get hasLegion(): boolean {
    return this.myLegionId > COUNTRY_TYPE.WEI;
  }

  /** Whether the legion has to wait before its next move. */
  get isLegionMoved(): boolean {
    return this.legionMoveTime > KeepAlive.instance.serverUTCTime;
  }

  /** Home city of the legion. */
  get myCityId(): number {
    return this._myCityId;
  }
  set myCityId(cityId: number) {
    this._place(() => {
      this._myCityId = cityId;
    });
  }

  /** Handles the move of the player's legion; the server may also tell him of others. */
  private _onLegionMoved(news: Answers['S_2_C_NEWWORLD_LEGION_MOVE_TO_CITY_INFORM']): void {
    const { legion_id, city_id } = news;
    if (legion_id <= COUNTRY_TYPE.WEI || legion_id === this.myLegionId) {
      this._settle(legion_id, city_id);
    }
  }

  private _settle(legion_id: number, city_id: number): void {
    this.myCityId = city_id;
    EventCenter.instance.emit(EventEnum.NEW_WORLD_CHANGE_CITY_MSG, { legion_id, city_id });
  }

  private _onAssembly({ city_id, cd_time }: Answers['S_2_C_NEWWORLD_SETUP_ASSEMBLY_CITY']): void {
    this.assembleCityId = city_id;
    this.assembleCd = KeepAlive.instance.momentOf(cd_time);
    EventCenter.instance.emit(EventEnum.NEW_WORLD_SET_ASSEMBLE);
  }

  // Place of the troop

  get moveStatus(): MoveStatus | null {
    return this._moveStatus;
  }

  /** City in which the troop stands or to which it marches; 0 for none. */
  get curCityId(): number {
    return this._toCityId || this._myCityId;
  }

  /** Whether the troop is between two cities. */
  get isMarching(): boolean {
    const { status, move_end_time = 0 } = this._moveStatus ?? {};
    // The player's clock may be a moment behind the news of an arrival.
    const lag = status === NewWorldMoveStateEnum.IN_CITY ? CLOCK_LAG : 0;
    return move_end_time - lag > KeepAlive.instance.serverUTCTime;
  }

  protected _goHome(): void {
    this._place(() => {
      this._toCityId = this._myCityId;
    });
  }

  /** Changes the troop's place, and announces a new city. */
  private _place(change: () => void): void {
    const former = this.curCityId;
    change();
    if (this.curCityId !== former) {
      EventCenter.instance.emit(EventEnum.NEW_WORLD_MOVE_CITY_UPDATE);
    }
  }

  private _s2cNewWorldPlayerMoveStatus(status: MoveStatus): void {
    const former = this._moveStatus;
    this._moveStatus = status;
    this._takeScore(status);
    this._place(() => {
      this._toCityId = status.to_city_id;
    });
    const isRecalled = former !== null && !status.from_city_id && !status.move_end_time;
    if (isRecalled) {
      const { countryId } = Account.get().role;
      const path_name = `${former.from_city_id}_${former.to_city_id}_${countryId}`;
      EventCenter.instance.emit(EventEnum.NEW_WORLD_PATH_FINISH, { path_name });
    }
    this._followMarch(status, isRecalled);
    EventCenter.instance.emit(EventEnum.NEW_WORLD_MOVE_STATUS);
  }

  /** Handles the end of a march, for troops that walk on or fight automatically. */
  protected abstract _followMarch(status: MoveStatus, isRecalled: boolean): void;

  // State in the war

  protected _takeScore({ cur_integral, life }: Pick<MoveStatus, 'cur_integral' | 'life'>): void {
    this.curIntegral = cur_integral;
    this.curlife = life;
  }

  private _onAttacked(data: Answers['S_2_C_NEWWORLD_NOTICE_ENEMY_TEAM']): void {
    this._takeScore(data);
    EventCenter.instance.emit(EventEnum.NEW_WORLD_DEFENSE_RETURN, { data });
  }

  private _onSaveBattleFormation(answer: Answers['S_2_C_NEWWORLD_SAVE_BATTLE_FORMATION']): void {
    if (answer.result === 1) {
      inform('new.city.battle.text17');
    } else {
      warn('newworld.tip.24');
    }
  }
}
