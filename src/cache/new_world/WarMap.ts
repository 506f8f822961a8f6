/*
 * Collects the server's news of the cities in maps keyed by city id, from which other code reads
 * through getters that give null for an unknown city. Each message handler first updates its map
 * and then asks `_news` to announce the change with the next frame, so listeners find the new
 * state when the event reaches them. The events carry no data, except that for walls, which brings
 * the changed rows along.
 */
import { EventCenter } from '@/cache/EventCenter';
import { Model } from '@/cache/Model';
import { EventEnum } from '@/core/enum/EventEnum';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type {
  NationalWarCityBattleStatus,
  NationalWarCityDef,
} from '@/network/protocol/ProtocolNewWorld';
import { NewWorldCityData } from '@/static_data/NewWorldCityData';
import { FrameNews } from './FrameNews';

type CityPlayers = Answers['S_2_C_NEWWORLD_CITY_PLAYER_INFO_REFRESH'];

/** Cities of the new world: their owners, walls and fights. */
export abstract class WarMap extends Model {
  /**
   * A new city list replaces the object of a city it names, so a reference kept from before no
   * longer receives changes of the wall.
   */
  private readonly _cityMap = new Map<number, NewWorldCityData>();
  private readonly _battleStatusMap = new Map<number, NationalWarCityBattleStatus>();
  private readonly _cityInfoMap = new Map<number, CityPlayers>();
  /** Walls that have changed since the last frame. */
  private readonly _walls = new Map<number, NationalWarCityDef>();

  protected readonly _news = new FrameNews<EventEnum>();

  constructor(name: string) {
    super(name);
    this.hear(Protocol.S_2_C_NEWWORLD_CITY_LIST, this._onCityList);
    this.hear(Protocol.S_2_C_NEWWORLD_CITY_DEFENCE_REFRESH, this._s2cNewWorldCityDefenceRefresh);
    this.hear(Protocol.S_2_C_NEWWORLD_CITY_STATUS_REFRESH, this._s2cNewWorldCityBattleStatus);
    this.hear(Protocol.S_2_C_NEWWORLD_CITY_PLAYER_INFO_REFRESH, this._onCityPlayers);
  }

  /** Known cities by id. */
  get cityMap(): ReadonlyMap<number, NewWorldCityData> {
    return this._cityMap;
  }

  /** The running fights by city. */
  get battleStatusMap(): ReadonlyMap<number, NationalWarCityBattleStatus> {
    return this._battleStatusMap;
  }

  getCityInfo(cityId: number): NewWorldCityData | null {
    return this._cityMap.get(cityId) ?? null;
  }

  /** Number of troops in a city during the war. */
  getCityPlayerInfo(cityId: number): CityPlayers | null {
    return this._cityInfoMap.get(cityId) ?? null;
  }

  /** Announces an event with the next frame, once. */
  protected _tell(event: PlainEvent): void {
    this._news.tell(event, () => EventCenter.instance.emit(event));
  }

  /**
   * Listeners get the same event as for a new fight and then read an empty map. Cities and troop
   * numbers stay as they are.
   */
  protected _endBattles(): void {
    this._battleStatusMap.clear();
    this._tell(EventEnum.NEW_WORLD_UPDATE_CITY_BATTLE_STATUS);
  }

  /**
   * Adds to the map without clearing it, so a city that a later list leaves out keeps its last
   * known state.
   */
  private _onCityList({ city_ary }: Answers['S_2_C_NEWWORLD_CITY_LIST']): void {
    for (const { city_id, country_id, defense, protect_time } of city_ary) {
      const city = new NewWorldCityData().parseByCityId(city_id);
      city.countryId = country_id;
      city.curDefend = defense;
      city.protectTime = protect_time;
      this._cityMap.set(city_id, city);
    }
    this._tell(EventEnum.NEW_WORLD_ALL_CITY_UPDATE);
  }

  private _s2cNewWorldCityDefenceRefresh(
    news: Answers['S_2_C_NEWWORLD_CITY_DEFENCE_REFRESH'],
  ): void {
    for (const wall of news.city_def_ary) {
      const city = this._cityMap.get(wall.city_id);
      if (city) {
        city.curDefend = wall.def_val;
      }
      // Also kept for a city that is not in the map yet, so the event reports it although
      // `getCityInfo` still gives null.
      this._walls.set(wall.city_id, wall);
    }
    // The record is built only when the frame comes, so it includes walls that arrived after this
    // call. If a city's wall is told as 80 and then as 60 within one frame, the record has one row
    // with 60 and `num` 1.
    this._news.tell(EventEnum.NEW_WORLD_CITY_DEFEND_REFRESH, () => {
      // Copied before the clearing, which would otherwise leave the record empty.
      const city_def_ary = [...this._walls.values()];
      this._walls.clear();
      const record = { num: city_def_ary.length, city_def_ary };
      EventCenter.instance.emit(EventEnum.NEW_WORLD_CITY_DEFEND_REFRESH, record);
    });
  }

  private _s2cNewWorldCityBattleStatus({
    city_status_ary,
  }: Answers['S_2_C_NEWWORLD_CITY_STATUS_REFRESH']): void {
    // Entries are added or replaced by city; in this class only `_endBattles` takes any away.
    for (const status of city_status_ary) {
      this._battleStatusMap.set(status.city_id, status);
    }
    this._tell(EventEnum.NEW_WORLD_UPDATE_CITY_BATTLE_STATUS);
  }

  private _onCityPlayers(players: CityPlayers): void {
    this._cityInfoMap.set(players.city_id, players);
    this._tell(EventEnum.NEW_WORLD_CITY_PLAYER_REFRESH);
  }
}

/**
 * Events that listeners get without data. The one for walls is absent because `_tell` could not
 * pass its record.
 */
type PlainEvent =
  | EventEnum.NEW_WORLD_ALL_CITY_UPDATE
  | EventEnum.NEW_WORLD_CITY_PLAYER_REFRESH
  | EventEnum.NEW_WORLD_UPDATE_CITY_BATTLE_STATUS
  | EventEnum.NEW_WORLD_UPDATE_COUNTRY_SCORE_ICON;
