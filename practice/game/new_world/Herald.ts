import type { CountryWarStateEnum as State } from '@/core/enum/NewWorldEnum';
import { Protocol } from '@/network/protocol/Protocol';
import type { City } from './City';
import type { Land } from './Land';
import type { Legion } from './Legion';
import { stateOf } from './landNews';
import {
  citiesOf,
  clockOf,
  marchesOf,
  memoryOf,
  moveOf,
  presenceIn,
  scoresOf,
  spectacleOf,
  statusOf,
  timesOf,
} from './news';
import type { Realm } from './Realm';
import type { Reckoning } from './Reckoning';
import { Voices } from './Voices';
import type { Bout, War } from './War';
import type { Warlord } from './Warlord';

type RoadMarch = ReturnType<typeof marchesOf>[number];

/** Largest number of fights in one message to the watchers of a city. */
const SHOWN = 10;
/** Number of fights in a player's history. */
const REMEMBERED = 50;

/** Messages to players about events in the new world. */
export class Herald {
  /** Whether events are too old to be sent, while the server catches up. */
  isSilent = false;
  private _fights = new Map<War, Bout[]>();
  /** State of each wall, and the cities under attack, as sent last. */
  private readonly _walls = new Map<City, number>();
  private _burning: readonly War[] = [];
  private readonly _voices: Voices;
  private _marches: readonly RoadMarch[] = [];

  constructor(private readonly _realm: Realm) {
    this._voices = new Voices(_realm);
  }

  /** Sends a new phase of the war before its consequences, such as the troops' way home. */
  onPhase(war_status: State): void {
    if (this.isSilent) return;
    const times = timesOf(this._realm);
    this._realm.tell((send) => {
      send(Protocol.S_2_C_NEWWORLD_TIME_REFRESH, times);
      send(Protocol.S_2_C_NEWWORLD_COUNTRY_WAR_STATUS, { war_status });
    });
  }

  onState(): void {
    if (this.isSilent) return;
    // Every war begins without conquests.
    this._tellScores();
    this._voices.onState(this._realm.state);
  }

  onSeason(reckoning: Reckoning): void {
    this._tellCities();
    if (!this.isSilent) this._voices.onSeason(reckoning);
  }

  /** Sends a player's arrival in the new world. */
  onArrival(warlord: Warlord): void {
    this._voices.onArrival(warlord);
  }

  /** Sends the place and the state of a troop after each change. */
  onMove(warlord: Warlord): void {
    warlord.send?.(Protocol.S_2_C_NEWWORLD_PLAYER_MOVE_STATUS, moveOf(warlord));
  }

  /** Sends the city at which an officer gathers his legion; 0 after he has ended it. */
  onMuster({ muster, musterRest, members }: Legion): void {
    const call = { city_id: muster, cd_time: clockOf(musterRest) };
    for (const { send } of members) send?.(Protocol.S_2_C_NEWWORLD_SETUP_ASSEMBLY_CITY, call);
  }

  onSettle({ id: legion_id, city: city_id, settledUntil, members }: Legion): void {
    const news = { legion_id, city_id, reset_time: clockOf(settledUntil) };
    for (const { send } of members) {
      send?.(Protocol.S_2_C_NEWWORLD_LEGION_MOVE_TO_CITY_INFORM, news);
    }
  }

  /** Sends a land to the players who look at its page. */
  onLand(land: Land): void {
    const news = { index: land.page, occupy_info: stateOf(land) };
    for (const { send, page } of this._realm.players) {
      if (page === land.page) send?.(Protocol.S_2_C_NEWWORLD_MINE_STATUS_CHANGE_BROADCAST, news);
    }
  }

  /** Sends a player his new home and gathering place after he has joined or left a legion. */
  onRehoused({ send, legion, country }: Warlord, city_id: number): void {
    const { id = country, settledUntil = 0, muster = 0, musterRest = 0 } = legion ?? {};
    const news = { legion_id: id, city_id, reset_time: clockOf(settledUntil) };
    send?.(Protocol.S_2_C_NEWWORLD_LEGION_MOVE_TO_CITY_INFORM, news);
    const call = { city_id: muster, cd_time: clockOf(musterRest) };
    send?.(Protocol.S_2_C_NEWWORLD_SETUP_ASSEMBLY_CITY, call);
  }

  onBout(war: War, bout: Bout): void {
    this._fights.set(war, [...(this._fights.get(war) ?? []), bout].slice(-SHOWN));
    for (const warlord of [bout.attacker, bout.defender]) {
      if (!warlord.send) continue;
      const memory = memoryOf(warlord, bout, war.city.id, this._realm.time);
      warlord.memories.unshift(memory);
      warlord.memories.splice(REMEMBERED);
    }
    if (!this.isSilent) this._voices.onBout(bout);
    const { wins: win_num, life, score: cur_integral, memories, send } = bout.defender;
    const history = memories.slice(0, 1);
    send?.(Protocol.S_2_C_NEWWORLD_NOTICE_ENEMY_TEAM, {
      ...{ win_num, life, cur_integral, status: 0, history },
    });
  }

  onFall(war: War, former: number): void {
    if (this.isSilent) return;
    const { city } = war;
    const { shu_integral, wei_integral, wu_integral } = statusOf(war);
    const [best] = [...city.shares].sort(([, one], [, other]) => other - one);
    const legion_name = best?.[0].name ?? '';
    const result = { shu_integral, wei_integral, wu_integral, legion_name };
    const news = {
      cityId: city.id,
      countryId: city.country,
      cityDef: city.defence,
      protectTime: clockOf(city.protectedUntil),
      ...scoresOf(this._realm),
    };
    this._realm.tell((send) => {
      send(Protocol.S_2_C_NEWWORLD_CITY_BATTLE_RESULT, result);
      send(Protocol.S_2_C_NEWWORLD_ATTACK_CITY_SUC, news);
    });
    this._voices.onFall(city, former);
  }

  /**
   * Sends everything else that has changed since the last call, or all cities after the time for
   * which nothing was sent.
   */
  report(): void {
    if (this.isSilent) {
      this._tellCities();
    } else {
      this._tellWalls();
      this._tellFires();
      this._tellMarches();
      this._tellFights();
      this._voices.chat();
    }
    this._fights.clear();
  }

  private _tellCities(): void {
    const cities = citiesOf(this._realm);
    this._realm.tell((send) => send(Protocol.S_2_C_NEWWORLD_CITY_LIST, cities));
    this._tellScores();
  }

  private _tellScores(): void {
    const scores = scoresOf(this._realm);
    this._realm.tell((send) => send(Protocol.S_2_C_NEWWORLD_COUNTRY_SCORE_INFO, scores));
  }

  private _tellWalls(): void {
    const changed = [...this._realm.cities.values()].filter(
      (city) => this._walls.get(city) !== city.defence,
    );
    for (const city of changed) this._walls.set(city, city.defence);
    const city_def_ary = changed.map(({ id, defence }) => ({ city_id: id, def_val: defence }));
    if (!changed.length) return;
    this._realm.tell((send) =>
      send(Protocol.S_2_C_NEWWORLD_CITY_DEFENCE_REFRESH, { city_def_ary }),
    );
  }

  private _tellFires(): void {
    const { burning } = this._realm;
    const changed = [...new Set([...this._burning, ...burning])];
    this._burning = burning;
    if (!changed.length) return;
    const city_status_ary = changed.map(statusOf);
    this._realm.tell((send) =>
      send(Protocol.S_2_C_NEWWORLD_CITY_STATUS_REFRESH, { city_status_ary }),
    );
    this._tellNeeds(changed);
  }

  /** Sends the cities that lack defenders to players whose troops fight automatically. */
  private _tellNeeds(wars: readonly War[]): void {
    for (const { send, country, watched } of this._realm.players) {
      if (!send) continue;
      for (const war of wars) {
        const { city } = war;
        if (city.country !== country || city.id === watched) continue;
        const numbers = { ...presenceIn(war), player_info_ary: [] };
        send(Protocol.S_2_C_NEWWORLD_CITY_PLAYER_INFO_REFRESH, numbers);
      }
    }
  }

  private _tellMarches(): void {
    const marches = marchesOf(this._realm);
    const isGone = (one: RoadMarch) =>
      one.end_time * 1000 > Date.now() && !marches.some((other) => isSame(one, other));
    // Marches that have turned back are sent without members, which removes them.
    const gone = this._marches.filter(isGone).map((march) => ({ ...march, member_num: 0 }));
    this._marches = marches;
    const move_info_ary = [...marches, ...gone];
    this._realm.tell((send) => send(Protocol.S_2_C_NEWWORLD_PLAYER_MOVE_ROUTE, { move_info_ary }));
  }

  private _tellFights(): void {
    for (const { send, watched } of this._realm.players) {
      const war = this._realm.wars.get(watched);
      if (!send || !war) continue;
      send(Protocol.S_2_C_NEWWORLD_CITY_PLAYER_INFO_REFRESH, presenceIn(war));
      const battle_result_ary = (this._fights.get(war) ?? []).map((bout) =>
        spectacleOf(bout, war.city.country),
      );
      if (battle_result_ary.length) {
        send(Protocol.S_2_C_NEWWORLD_BATTLE_RESULT, { battle_result_ary });
      }
    }
  }
}

const isSame = (one: RoadMarch, other: RoadMarch): boolean =>
  one.from_city_id === other.from_city_id &&
  one.to_city_id === other.to_city_id &&
  one.country_id === other.country_id;
