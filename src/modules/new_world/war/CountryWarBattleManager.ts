import { Account } from '@/cache/account/Account';
import { isPlayer } from '@/cache/account/isPlayer';
import { PeerList } from '@/cache/connection/PeerList';
import { VexaPath } from '@/config/VexaPath';
import { UIItem } from '@/core/common/UIItem';
import { EventEnum } from '@/core/enum/EventEnum';
import { loadFor } from '@/core/manager/loadFor';
import { Node, prefabRef, ref, refs, SpriteAtlas } from '@/engine';
import { BattleSounds } from '@/modules/battle/BattleSounds';
import {
  type NationalWarBattlePlayerInfo,
  NationalWarBattlePlayerSimple,
  type NationalWarCityBattleResult,
} from '@/network/protocol/ProtocolNewWorld';
import { StaticData } from '@/static_data/StaticData';
import { MathUtil } from '@/utils/MathUtil';
import { CountryWarBattleTeam } from './CountryWarBattleTeam';
import { type CityPlayers, forcesIn } from './forcesIn';
import { WAITING } from './siegePlaces';
import { isAlike, takeOut, WaitingArmies } from './WaitingArmies';

/** Largest number of fights that wait for a lane; older ones are dropped. */
const MOST = 8;
/** Seconds between the starts of two fights, so that watchers can follow. */
const GAP = 0.45;

/** Short effects, loaded in advance. */
const FLASHES = [
  'battle/effect/CLASH',
  'new_world/wall_atk',
  'new_world/wall_fly',
  'new_world/wall_hit',
];

/** Battlefield before a city: fights in its lanes, and armies that wait. */
export class CountryWarBattleManager extends UIItem {
  _teams = refs(CountryWarBattleTeam);
  _attackerPrefab = prefabRef();
  _defenderPrefab = prefabRef();

  private _idle = ref(Node, 'idle');

  private readonly _sounds = new BattleSounds();
  private _attackers!: WaitingArmies;
  private _defenders!: WaitingArmies;
  /** Players in the city, as sent last. */
  private _city: CityPlayers | null = null;
  private _fights: NationalWarCityBattleResult[] = [];
  /** Strength of the wall, as sent last. */
  private _defence = 0;
  /** Seconds since the last fight has started. */
  private _sinceStart = GAP;
  /** Number of busy lanes when the waiting armies were last updated. */
  private _busy = 0;

  override onLoad(): void {
    super.onLoad();
    this._attackers = new WaitingArmies(this._idle, this._attackerPrefab, WAITING.attackers);
    this._defenders = new WaitingArmies(this._idle, this._defenderPrefab, WAITING.defenders);
    for (const flash of FLASHES) {
      loadFor(this, VexaPath.EFFECT + flash, SpriteAtlas, () => {});
    }
    for (const team of this._teams) {
      team.isOpen = () => this._isOpen;
      team.sounds = this._sounds;
    }
    this.on(EventEnum.NEW_WORLD_CITY_DEFEND_REFRESH, this._onWalls);
  }

  override onDestroy(): void {
    this._sounds.silence();
  }

  /** Starts the next fight in a free lane. */
  override update(seconds: number): void {
    this._sinceStart += seconds;
    const team = this._fights.length > 0 && this._sinceStart > GAP ? this._freeTeam() : undefined;
    const fight = team && this._nextFight();
    if (fight) {
      this._sinceStart = 0;
      this._fights = this._fights.filter((one) => one !== fight);
      team.play(fight);
    }
    if (this._city && this._busy !== this._fighters.length) {
      this._showWaiting();
    }
  }

  showArmyIdle(city: CityPlayers): void {
    this._city = city;
    this._defence ||= this._curDefend;
    this._showWaiting();
  }

  /** Adds fights sent by the server, the player's first. */
  addFights(fights: readonly NationalWarCityBattleResult[]): void {
    const all = [...this._fights, ...fights];
    const own = all.filter(isOwn);
    const others = all.filter((fight) => !isOwn(fight));
    this._fights = [...own.slice(-MOST), ...others.slice(-MOST)];
  }

  /** Shows an attack of the player's troop on the wall. */
  stormWall(): void {
    const { accName: name, countryId: country_id, formation } = Account.get().role;
    const formation_id = formation.defaultID;
    const { serverName: server_name } = PeerList.get();
    const player = { name, server_name, country_id, formation_id };
    this._freeTeam()?.storm(Object.assign(new NationalWarBattlePlayerSimple(), player));
  }

  /** Lets the running fights end after the war, and starts no others. */
  end(): void {
    this._fights = [];
    this._city = null;
  }

  // The wall

  /** Whether the wall has no defenders. */
  private get _isOpen(): boolean {
    return this._city !== null && forcesIn(this._city)[this._city.country_id] === 0;
  }

  private get _curDefend(): number {
    const { newWorld } = Account.get().role;
    return newWorld.getCityInfo(this._city?.city_id ?? 0)?.curDefend ?? 0;
  }

  /**
   * Shows attacks when the wall has lost strength. The server does not name the attackers, so free
   * ones are taken; one lane is kept for the player.
   */
  private _onWalls(): void {
    const isStruck = this._curDefend < this._defence;
    this._defence = this._curDefend;
    if (!isStruck || !this._isOpen || this._fights.length > 0) {
      return;
    }
    const { accName } = Account.get().role;
    const others = this._free(true).filter(({ name }) => name !== accName);
    const lanes = this._teams.filter(({ isFree }) => isFree).length - 1;
    for (const player of others.slice(0, Math.max(0, lanes))) {
      this._freeTeam()?.storm(strangerOf(player));
    }
  }

  // Players on the field

  private get _fighters(): readonly NationalWarBattlePlayerSimple[] {
    return this._teams.flatMap(({ fighters }) => fighters);
  }

  /**
   * Next fight whose players are in no other lane. A fight of the player does not wait for his
   * enemy.
   */
  private _nextFight(): NationalWarCityBattleResult | undefined {
    const isFree = ({ atk_player, def_player }: NationalWarCityBattleResult) =>
      [...atk_player, ...def_player].every((player) => !this._isBusy(player));
    return this._fights.find((fight) => isOwn(fight) || isFree(fight));
  }

  private _isBusy(player: NationalWarBattlePlayerSimple): boolean {
    return this._fighters.some((fighter) => isAlike(fighter, player));
  }

  private _freeTeam(): CountryWarBattleTeam | undefined {
    const free = this._teams.filter(({ isFree }) => isFree);
    return free.length ? free[MathUtil.randomRangeInt(0, free.length - 1)] : undefined;
  }

  /** Players of a side who are in no lane, the player first. */
  private _free(isAttacker: boolean): NationalWarBattlePlayerInfo[] {
    const { player_info_ary = [], country_id = 0 } = this._city ?? {};
    const { accName } = Account.get().role;
    const side = player_info_ary.filter(
      (player) => (player.country_id !== country_id) === isAttacker,
    );
    for (const fighter of this._fighters) {
      takeOut(side, fighter);
    }
    return side.sort((one, other) => Number(other.name === accName) - Number(one.name === accName));
  }

  private _showWaiting(): void {
    this._busy = this._fighters.length;
    this._attackers.show(this._free(true));
    this._defenders.show(this._free(false));
  }
}

const isOwn = ({ atk_player, def_player }: NationalWarCityBattleResult): boolean =>
  [...atk_player, ...def_player].some(({ name, server_name }) => isPlayer(name, server_name));

/** Record of a waiting player, whose formation is unknown. */
function strangerOf({ name, country_id }: NationalWarBattlePlayerInfo) {
  const formations = Object.keys(StaticData.instance.formation.json).map(Number);
  const formation_id = formations[MathUtil.randomRangeInt(0, formations.length - 1)];
  return Object.assign(new NationalWarBattlePlayerSimple(), { name, country_id, formation_id });
}
