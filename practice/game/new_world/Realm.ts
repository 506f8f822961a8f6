// The new world of a server: `realmOf(player, service)` gives it, with its calendar, cities, legions and warlords.
// `warlordOf(player, service)` is the player in it, if he has set out: his legion, his post, his troop. `realm.tell`
// reaches all who play there. Legions that are founded or dissolved are added to or taken from `realm.legions`.
// Time passes in `realm.live()`, which whoever looks at the world calls first: nothing runs while nobody looks.
import { LEGION_MEMBER_TYPE as Post } from '@/core/enum/LegionEnum';
import { CountryWarStateEnum as State } from '@/core/enum/NewWorldEnum';
import { MAX_LIFE } from '@/rules/newWorld';
import type { RedLandCityRow } from '@/static_data/RedLandMapJson';
import { Dice } from '../../battle/Dice';
import type { PracticeLink } from '../../link/PracticeLink';
import { homeNameOf, servers } from '../../servers';
import { rowsOf } from '../../tables';
import type { Service } from '../feature';
import type { Player } from '../Player';
import { Calendar } from './Calendar';
import { City, capitalOf } from './City';
import season from './data/season.json';
import { Herald } from './Herald';
import { judgeFor } from './judge';
import { Lands } from './Lands';
import type { Legion } from './Legion';
import { booksOf } from './LegionBooks';
import { command } from './orders';
import { rememberFights } from './pastFights';
import { foundLegions, occupy, raiseWarlords } from './people';
import { Reckoning } from './Reckoning';
import { SpyRing } from './SpyRing';
import { type Bout, War, type WarWitness } from './War';
import { Warlord } from './Warlord';
import { WarRecord } from './WarRecord';

const HOME = servers[0].id;
/** Milliseconds between two rounds of fights. */
const ROUND = 3000;
/** Number of rounds between two repairs, which restore troops at rest and walls. */
const REPAIR_ROUNDS = 3;
/** Milliseconds for which a conquered city is protected, and the share of its wall that is left. */
const PROTECTION = 30_000;
const WALL_LEFT = 0.5;
/** War points of a warlord that make one point for his legion. */
const POINTS_PER_LEGION_POINT = 10;
/** Age in milliseconds at which events are no longer sent to players. */
const MAX_NEWS_AGE = 60_000;
/** Longest time of peace that is simulated afterwards, in milliseconds. */
const MAX_PEACE = 120_000;

/** State of the new world, shared by all players of a server. */
export class Realm implements WarWitness {
  readonly legions: Legion[];
  /** All warlords, including simulated ones. */
  readonly warlords: Warlord[];
  /** Warlords of players. */
  readonly players: Warlord[] = [];
  readonly cities: ReadonlyMap<number, City>;
  /** War for each city, by its id. */
  readonly wars: ReadonlyMap<number, War>;
  /** Results of the present war, or else the last one. */
  record: WarRecord;
  /** Results of the last season. */
  reckoning: Reckoning | null = null;
  /** Latest lost city of each country. */
  readonly losses = new Map<number, City>();
  readonly spies = new SpyRing();
  readonly lands: Lands;
  readonly dice = new Dice(1);
  /** Phase of the war. */
  state: State;
  /** Time up to which the world is simulated, in milliseconds since 1970. */
  time: number;

  private readonly _herald = new Herald(this);
  private _season: number;
  private _round = 0;

  constructor(
    readonly calendar: Calendar,
    battlefield: Service['battlefield'],
  ) {
    this.legions = foundLegions();
    this.warlords = raiseWarlords(this.legions, this.dice);
    const judge = judgeFor(battlefield, this);
    this.lands = new Lands(this.warlords, judge, (land) => this._herald.onLand(land));
    const rows = Object.values(rowsOf<RedLandCityRow>('RedLandMap', 'Object'));
    this.cities = new Map(rows.map((row) => [row.ident, new City(row)]));
    this.wars = new Map([...this.cities].map(([id, city]) => [id, new War(city, judge, this)]));
    this.record = WarRecord.former(this.legions);
    const now = Date.now();
    const war = calendar.warBefore(now);
    // A war that began before the server is simulated from its beginning.
    this.time = now < war.end ? war.start - ROUND : now;
    this.state = calendar.stateAt(this.time);
    this._season = calendar.seasonAt(this.time).index;
    occupy(this.cities, this.legions);
    for (const warlord of this.warlords) this.station(warlord, this.homeOf(warlord));
  }

  get isWar(): boolean {
    return this.state === State.COUNTRY_WAR_FIGHT;
  }

  /** Whether a war is being prepared or fought; nobody can enter or leave meanwhile. */
  get isOpen(): boolean {
    return this.isWar || this.state === State.COUNTRY_WAR_READY;
  }

  /** Wars for the cities under attack. */
  get burning(): War[] {
    return [...this.wars.values()].filter((war) => this.isWar && war.attackers.length > 0);
  }

  find(player: Player): Warlord | undefined {
    return this.warlords.find((one) => one.player === player);
  }

  /** Home city of a warlord: that of his legion, or else his country's capital. */
  homeOf({ legion, country }: Warlord): number {
    const city = this.cities.get(legion?.city ?? 0);
    return city?.country === country ? city.id : capitalOf(country);
  }

  /** Sends something to all players of the new world. */
  tell(say: (send: PracticeLink['send']) => void): void {
    for (const { send } of this.players) if (send) say(send);
  }

  // Places of the troops

  /** Adds a player to the warlords. */
  enter(player: Player, serverId: string, send: PracticeLink['send']): Warlord {
    const warlord = new Warlord(player, { id: serverId, name: homeNameOf(serverId) }, send);
    this.warlords.push(warlord);
    this.players.push(warlord);
    this.station(warlord, this.homeOf(warlord));
    if (!player.isAbroad) this._herald.onArrival(warlord);
    player.isAbroad = true;
    return warlord;
  }

  leave(warlord: Warlord): void {
    this.wars.get(warlord.place)?.leave(warlord);
    for (const list of [this.warlords, this.players]) list.splice(list.indexOf(warlord), 1);
    warlord.player.isAbroad = false;
  }

  /** Places a troop in a city. */
  station(warlord: Warlord, city: number): void {
    this.wars.get(warlord.place)?.leave(warlord);
    warlord.march = null;
    warlord.place = city;
    this.wars.get(city)?.join(warlord);
  }

  /** Starts a troop's march to another city. */
  setOut(warlord: Warlord, city: number, time = this.time): void {
    this.wars.get(warlord.place)?.leave(warlord);
    warlord.setOut(city, time);
  }

  /** Gathers a legion's troops at a city; 0 ends the gathering. */
  muster(legion: Legion, city: number): void {
    legion.muster = city;
    legion.goalEnd = 0;
    this._herald.onMuster(legion);
  }

  /** Moves a legion's home to another city, and in peace the players' troops with it. */
  settle(legion: Legion, city: number): void {
    legion.city = city;
    this._herald.onSettle(legion);
    if (this.isWar) return;
    for (const player of this.players) if (player.legion === legion) this._bringHome(player);
  }

  /**
   * Updates a warlord's home after he has joined or left a legion. His troop moves there, unless it
   * fights.
   */
  rehouse(warlord: Warlord): void {
    const home = this.homeOf(warlord);
    this._herald.onRehoused(warlord, home);
    if (!this.isWar) this._bringHome(warlord);
  }

  private _bringHome(warlord: Warlord): void {
    this.station(warlord, this.homeOf(warlord));
    this._herald.onMove(warlord);
  }

  // Time

  /**
   * Simulates the time since the last call. A long absence skips everything except the last war.
   */
  live(): void {
    const now = Date.now();
    const isNew = this.time + ROUND <= now;
    this._herald.isSilent = now - this.time > MAX_NEWS_AGE;
    const war = this.calendar.warBefore(now);
    // Starts shortly before the war, since it may have been simulated only in part.
    this.time = Math.max(this.time, war.start - 2 * ROUND);
    this._pass(Math.min(war.end + ROUND, now));
    this.time = Math.max(this.time, now - MAX_PEACE);
    this._pass(now);
    this._admit(now);
    if (isNew) this.report();
  }

  /** Sends all players what has changed. */
  report(): void {
    this._herald.report();
  }

  private _pass(end: number): void {
    while (this.time + ROUND <= end) this._turn();
  }

  private _turn(): void {
    this.time += ROUND;
    this._round++;
    this._turnSeason();
    this._turnState();
    this._admit(this.time);
    command(this);
    if (this.isWar) for (const war of this.wars.values()) war.round(this.time);
    if (this._round % REPAIR_ROUNDS === 0) for (const war of this.wars.values()) war.rest();
  }

  /** Ends the marches that have reached their city. */
  private _admit(time: number): void {
    for (const warlord of this.warlords) {
      if (!warlord.arrive(time)) continue;
      this.wars.get(warlord.place)?.join(warlord);
      this._herald.onMove(warlord);
    }
  }

  /** Resets the cities at the beginning of a season. */
  private _turnSeason(): void {
    const { index } = this.calendar.seasonAt(this.time);
    if (index === this._season) return;
    const name = season.names[this._season % season.names.length];
    const best = this.record.legions[0]?.name ?? '';
    this.reckoning = new Reckoning(name, this.cities.values(), best);
    this._season = index;
    for (const city of this.cities.values()) {
      city.country = city.row.country;
      city.defence = city.row.defend;
      city.shares.clear();
    }
    for (const legion of this.legions) {
      const home = this.cities.get(legion.city);
      if (home?.country !== legion.country) this.settle(legion, capitalOf(legion.country));
    }
    this._herald.onSeason(this.reckoning);
  }

  private _turnState(): void {
    const state = this.calendar.stateAt(this.time);
    if (state === this.state) return;
    this.state = state;
    this._herald.onPhase(state);
    if (this.isWar) this._beginWar();
    else this._endWar();
    this._herald.onState();
  }

  private _beginWar(): void {
    this.record = new WarRecord();
    this.losses.clear();
    for (const warlord of this.warlords) {
      Object.assign(warlord, { life: MAX_LIFE, wins: 0, score: 0 });
      this._bringHome(warlord);
    }
  }

  /** Ends all gatherings, and brings the players' troops home; the others march there themselves. */
  private _endWar(): void {
    for (const legion of this.legions) this.muster(legion, 0);
    for (const player of this.players) this._bringHome(player);
  }

  // Events at the cities

  onPoints(warlord: Warlord, points: number): void {
    warlord.score += points;
    this.record.credit(warlord, points);
    const { legion } = warlord;
    if (legion) booksOf(legion).credit(warlord, points / POINTS_PER_LEGION_POINT);
  }

  onBout(war: War, bout: Bout): void {
    const [winner, loser] = bout.isWon
      ? [bout.attacker, bout.defender]
      : [bout.defender, bout.attacker];
    this.record.tallyOf(winner.country).won++;
    this.record.tallyOf(loser.country).lost++;
    this._herald.onBout(war, bout);
    if (loser.life <= 0) this._bringHome(loser);
  }

  onRecovery(warlord: Warlord): void {
    this._herald.onMove(warlord);
  }

  onStorm({ country }: Warlord): void {
    this.record.tallyOf(country).walls++;
  }

  onFall(war: War, country: number): void {
    const { city } = war;
    const former = city.country;
    const score = scoreOf(city);
    this.record.conquer(country, score);
    if (former) {
      this.record.tallyOf(former).fallen++;
      this.losses.set(former, city);
    }
    const homeless = this.legions.filter((legion) => legion.city === city.id);
    for (const legion of homeless) this.settle(legion, capitalOf(legion.country));
    city.country = country;
    city.defence = Math.round(city.row.defend * WALL_LEFT);
    city.protectedUntil = this.time + PROTECTION;
    city.share(score, war.merits);
    this._herald.onFall(war, former);
  }
}

/** Points for conquering a city. */
const scoreOf = ({ row }: City): number =>
  season.cityScores.find(({ cityType }) => cityType === row.cityType)?.score ?? 0;

const realms = new WeakMap<readonly Player[], Realm>();

/** New world of the player's server. For an account that starts abroad it begins with a war. */
export function realmOf(player: Player, { lords, battlefield }: Service): Realm {
  const known = realms.get(lords());
  if (known) return known;
  const isWar = player.isAbroad || !!process.env.PRACTICE_WAR;
  const realm = new Realm(new Calendar(isWar ? Calendar.WAR : Calendar.EVE), battlefield);
  realms.set(lords(), realm);
  return realm;
}

/** Warlord of the player, if he has entered the new world. */
export function warlordOf(player: Player, service: Service): Warlord | undefined {
  const realm = realmOf(player, service);
  const known = realm.find(player);
  if (known || !player.isAbroad) return known;
  // An account that starts abroad commands the first legion of its country.
  const warlord = enter(player, service);
  const legion = realm.legions.find(({ country }) => country === warlord.country);
  if (legion?.leader) legion.leader.post = Post.NORMAL;
  legion?.enroll(warlord, Post.COMMANDER);
  realm.station(warlord, realm.homeOf(warlord));
  rememberFights(warlord, realm, service.battlefield);
  return warlord;
}

/** Simulated lords of all servers whom the player meets in the new world, as long as he is there. */
export const comradesOf = (player: Player, service: Service): Player[] =>
  player.isAbroad
    ? realmOf(player, service).warlords.flatMap((one) => (one.send ? [] : one.player))
    : [];

/** Adds the player to the new world. */
export function enter(player: Player, service: Service): Warlord {
  const seat = service.everyone().find((one) => one.player === player);
  return realmOf(player, service).enter(player, seat?.serverId ?? HOME, service.send);
}
