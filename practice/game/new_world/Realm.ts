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
/** Milliseconds from one round of fights to the next. */
const ROUND = 3000;
/** In every so many rounds troops at rest win back a life, and walls are mended. */
const REPAIR = 3;
/** Milliseconds for which nobody attacks a city that has just fallen, and what its new lords find of its wall. */
const PEACE = 30_000;
const RUINS = 0.5;
/** Each so many points in a war are one for the legion. */
const FOR_LEGION = 10;
/** News that are older are none. */
const NEWS = 60_000;
/** Milliseconds of peace that are caught up with. */
const MEMORY = 120_000;

/** The new world as its players share it. */
export class Realm implements WarWitness {
  readonly legions: Legion[];
  /** All who are there, also those whom nobody plays. */
  readonly warlords: Warlord[];
  /** Those of them who are played. */
  readonly players: Warlord[] = [];
  readonly cities: ReadonlyMap<number, City>;
  /** The war for each city, by its id. */
  readonly wars: ReadonlyMap<number, War>;
  /** What comes of the war that is fought, or of the last one. */
  record: WarRecord;
  /** What the last season has come to. */
  reckoning: Reckoning | null = null;
  /** The last city that each country has lost. */
  readonly losses = new Map<number, City>();
  readonly spies = new SpyRing();
  readonly lands: Lands;
  readonly dice = new Dice(1);
  /** Whether a war is to begin, is fought or has ended. */
  state: State;
  /** The moment that the world has reached, in milliseconds since 1970. */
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
    // A war that has begun before the server is fought from its beginning.
    this.time = now < war.end ? war.start - ROUND : now;
    this.state = calendar.stateAt(this.time);
    this._season = calendar.seasonAt(this.time).index;
    occupy(this.cities, this.legions);
    for (const warlord of this.warlords) this.station(warlord, this.homeOf(warlord));
  }

  get isWar(): boolean {
    return this.state === State.COUNTRY_WAR_FIGHT;
  }

  /** The countries gather for war, or fight: nobody gets in or out unseen. */
  get isOpen(): boolean {
    return this.isWar || this.state === State.COUNTRY_WAR_READY;
  }

  /** The wars for cities that are under attack. */
  get burning(): War[] {
    return [...this.wars.values()].filter((war) => this.isWar && war.attackers.length > 0);
  }

  find(player: Player): Warlord | undefined {
    return this.warlords.find((one) => one.player === player);
  }

  /** Where somebody is at home: in the city of his legion, or in his country's capital. */
  homeOf({ legion, country }: Warlord): number {
    const city = this.cities.get(legion?.city ?? 0);
    return city?.country === country ? city.id : capitalOf(country);
  }

  /** Says something to everybody who plays here. */
  tell(say: (send: PracticeLink['send']) => void): void {
    for (const { send } of this.players) if (send) say(send);
  }

  // Who comes and goes

  /** A player sets out: from now on he is one of the warlords. */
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

  /** A troop is in a city, from wherever it comes. */
  station(warlord: Warlord, city: number): void {
    this.wars.get(warlord.place)?.leave(warlord);
    warlord.march = null;
    warlord.place = city;
    this.wars.get(city)?.join(warlord);
  }

  /** A troop leaves its city for another one. */
  setOut(warlord: Warlord, city: number, time = this.time): void {
    this.wars.get(warlord.place)?.leave(warlord);
    warlord.setOut(city, time);
  }

  /** Calls the troops of a legion to a city, 0 for none. */
  muster(legion: Legion, city: number): void {
    legion.muster = city;
    legion.goalEnd = 0;
    this._herald.onMuster(legion);
  }

  /** A legion is at home in another city. */
  settle(legion: Legion, city: number): void {
    legion.city = city;
    this._herald.onSettle(legion);
  }

  /** Somebody has come to a legion, or has left one. His troop follows him home, unless it fights. */
  rehouse(warlord: Warlord): void {
    const home = this.homeOf(warlord);
    this._herald.onRehoused(warlord, home);
    if (!this.isWar) {
      this.station(warlord, home);
      this._herald.onMove(warlord);
    }
  }

  // Time

  /** Catches up with the time. Of all that nobody has seen, only the last war has to be fought. */
  live(): void {
    const now = Date.now();
    const isNew = this.time + ROUND <= now;
    this._herald.isSilent = now - this.time > NEWS;
    const war = this.calendar.warBefore(now);
    // From before its beginning: the war that was seen last may have been fought then, too.
    this.time = Math.max(this.time, war.start - 2 * ROUND);
    this._pass(Math.min(war.end + ROUND, now));
    this.time = Math.max(this.time, now - MEMORY);
    this._pass(now);
    this._admit(now);
    if (isNew) this.report();
  }

  /** Tells all who play here what has changed. */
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
    if (this._round % REPAIR === 0) for (const war of this.wars.values()) war.rest();
  }

  /** Lets troops into the cities that they have reached. */
  private _admit(time: number): void {
    for (const warlord of this.warlords) {
      if (!warlord.arrive(time)) continue;
      this.wars.get(warlord.place)?.join(warlord);
      this._herald.onMove(warlord);
    }
  }

  /** With each season the countries are again as they were at first. */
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
    if (this.isWar) this._beginWar();
    else for (const legion of this.legions) this.muster(legion, 0);
    this._herald.onState();
  }

  private _beginWar(): void {
    this.record = new WarRecord();
    this.losses.clear();
    for (const warlord of this.warlords) {
      Object.assign(warlord, { life: MAX_LIFE, wins: 0, score: 0 });
      this.station(warlord, this.homeOf(warlord));
      this._herald.onMove(warlord);
    }
  }

  // What happens at the cities

  onPoints(warlord: Warlord, points: number): void {
    warlord.score += points;
    this.record.credit(warlord, points);
    const { legion } = warlord;
    if (legion) booksOf(legion).credit(warlord, points / FOR_LEGION);
  }

  onBout(war: War, bout: Bout): void {
    const [winner, loser] = bout.isWon
      ? [bout.attacker, bout.defender]
      : [bout.defender, bout.attacker];
    this.record.tallyOf(winner.country).won++;
    this.record.tallyOf(loser.country).lost++;
    this._herald.onBout(war, bout);
    if (loser.life > 0) return;
    this.station(loser, this.homeOf(loser));
    this._herald.onMove(loser);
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
    city.defence = Math.round(city.row.defend * RUINS);
    city.protectedUntil = this.time + PEACE;
    city.share(score, war.merits);
    this._herald.onFall(war, former);
  }
}

/** What a city brings to who takes it, in points. */
const scoreOf = ({ row }: City): number =>
  season.cityScores.find(({ cityType }) => cityType === row.cityType)?.score ?? 0;

const realms = new WeakMap<readonly Player[], Realm>();

/** The new world that a player shares with all of his server. Where somebody is from the start, there is war. */
export function realmOf(player: Player, { lords, battlefield }: Service): Realm {
  const known = realms.get(lords());
  if (known) return known;
  const isWar = player.isAbroad || !!process.env.PRACTICE_WAR;
  const realm = new Realm(new Calendar(isWar ? Calendar.WAR : Calendar.EVE), battlefield);
  realms.set(lords(), realm);
  return realm;
}

/** The player as one of the warlords, once he has set out. */
export function warlordOf(player: Player, service: Service): Warlord | undefined {
  const realm = realmOf(player, service);
  const known = realm.find(player);
  if (known || !player.isAbroad) return known;
  // Who is there from the start leads the first legion of his country.
  const warlord = enter(player, service);
  const legion = realm.legions.find(({ country }) => country === warlord.country);
  if (legion?.leader) legion.leader.post = Post.NORMAL;
  legion?.enroll(warlord, Post.COMMANDER);
  realm.station(warlord, realm.homeOf(warlord));
  rememberFights(warlord, realm, service.battlefield);
  return warlord;
}

/** The player sets out. */
export function enter(player: Player, service: Service): Warlord {
  const seat = service.everyone().find((one) => one.player === player);
  return realmOf(player, service).enter(player, seat?.serverId ?? HOME, service.send);
}
