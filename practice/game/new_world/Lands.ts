import { NewWorldNoticeStatus as Kind, RedLandType } from '@/core/enum/NewWorldEnum';
import { DEFENDED, LAND_PLACES, LANDS_ON_PAGE } from '@/rules/lands';
import { RLRes1Json } from '@/static_data/RLRes1Json';
import { RLRes2Json } from '@/static_data/RLRes2Json';
import { draw, roll } from '../dice';
import { table } from '../table';
import { endOf, secondsSince } from '../time';
import eventRows from './data/landEvents.json';
import landRows from './data/lands.json';
import { type Harvest, Land } from './Land';
import { letterAbout } from './landLetters';
import { type Judge, NO_REPORT } from './War';
import type { Warlord } from './Warlord';

/** Seconds from taking a land to its harvest, and of protection after a plundering. */
export const SEASON = 28_800;
const PROTECTION_TIME = 3600;
/**
 * Seconds between two actions of simulated lords, and the largest number that is caught up with.
 */
const ACTION_INTERVAL = 600;
const MOST_DEEDS = 300;
/** One in this many of their actions goes to a land where a player works. */
const PLAYER_LAND_ODDS = 12;
/** Share of a harvest that a plunderer takes, and the probability and amount of additional gold. */
const LOOT = 0.1;
const LUCK = 0.2;
const GOLD = 8;
/** Number of events in the history. */
const REMEMBERED = 30;

/** An event on a land. */
export interface LandEvent {
  readonly kind: Kind;
  readonly land: Land;
  readonly master: Warlord;
  /** Lord who has come to plunder the land or to take it. */
  readonly other?: Warlord;
  readonly silver: number;
  readonly food: number;
  readonly gold: number;
  readonly reportId: string;
}

const NOTHING = { silver: 0, food: 0, gold: 0 };

/** Called for each land that has changed. */
type Tell = (land: Land) => void;

/** Lands of the new world, which lords work on, plunder and conquer. */
export class Lands {
  readonly all: readonly Land[];
  /** Latest events first. */
  readonly events: LandEvent[] = [];
  /** Harvests of players that wait to be paid out. */
  private readonly _waitingHarvests = new Map<Warlord, Harvest>();
  /**
   * Time up to which the lands are simulated, and time of the next action, in milliseconds since
   * 1970.
   */
  private _now = Date.now();
  private _nextDeed = endOf(ACTION_INTERVAL);

  constructor(
    private readonly _warlords: readonly Warlord[],
    private readonly _judge: Judge,
    private readonly _tell: Tell,
  ) {
    const rows = [RLRes1Json, RLRes2Json].flatMap((clazz) => Object.values(table(clazz).json));
    this.all = rows.map((row, place) => new Land(1 + Math.floor(place / LANDS_ON_PAGE), row));
    this._settle();
  }

  find(page: number, ident: number): Land | undefined {
    return this.all.find((land) => land.page === page && land.row.ident === ident);
  }

  /** Land on which a warlord works. */
  of(warlord: Warlord): Land | undefined {
    return this.all.find(({ workers }) => workers.includes(warlord));
  }

  /** Small lands without workers. */
  get free(): Land[] {
    return this.all.filter((land) => land.isSmall && !land.owner);
  }

  /** Removes and returns a player's waiting harvest. */
  collect(warlord: Warlord): Harvest | undefined {
    const harvest = this._waitingHarvests.get(warlord);
    this._waitingHarvests.delete(warlord);
    return harvest;
  }

  // Actions

  take(land: Land, warlord: Warlord): void {
    land.take(warlord, endOf(SEASON, this._now));
    this._note({ ...NOTHING, kind: Kind.OCCUPY, land, master: warlord, reportId: NO_REPORT });
  }

  follow(land: Land, warlord: Warlord): void {
    land.workers.push(warlord);
    this._tell(land);
  }

  plunder(land: Land, robber: Warlord): LandEvent {
    const master = land.owner ?? robber;
    const { isWon, reportId } = this._judge(robber, master);
    const { silver, food } = land.harvestFor(master);
    const loot = {
      silver: Math.floor(LOOT * silver),
      food: Math.floor(LOOT * food),
      gold: Math.random() < LUCK ? GOLD : 0,
    };
    if (isWon) land.lose(loot, endOf(PROTECTION_TIME, this._now));
    const kind = isWon ? Kind.PLUNDER_SUC : Kind.PLUNDER_FAIL;
    const won = isWon ? loot : NOTHING;
    const event = { ...won, kind, land, master, other: robber, reportId };
    sendLetters([master], event);
    return this._note(event);
  }

  /** Attacks the owner; a victory replaces all workers. */
  force(land: Land, warlord: Warlord): LandEvent {
    const { workers } = land;
    const former = land.owner ?? warlord;
    const { isWon, reportId } = this._judge(warlord, former);
    if (isWon) land.take(warlord, endOf(SEASON, this._now));
    const kind = isWon ? Kind.FORCE_OCCUPY_SUC : Kind.FORCE_OCCUPY_FAIL;
    const [master, other] = isWon ? [warlord, former] : [former, warlord];
    const event = { ...NOTHING, kind, land, master, other, reportId };
    sendLetters(workers, event);
    return this._note(event);
  }

  private _note(event: LandEvent): LandEvent {
    this.events.unshift(event);
    this.events.splice(REMEMBERED);
    this._tell(event.land);
    return event;
  }

  // Time

  /** Simulates the time since the last call: harvests, and actions of simulated lords. */
  live(): void {
    const end = Date.now();
    const pace = endOf(ACTION_INTERVAL, 0);
    this._nextDeed = Math.max(this._nextDeed, end - MOST_DEEDS * pace);
    for (; this._nextDeed <= end; this._nextDeed += pace) {
      this._reach(this._nextDeed);
      this._act();
    }
    this._reach(end);
  }

  private _reach(time: number): void {
    this._now = time;
    for (const land of this.all) if (land.owner && land.end <= time) this._harvest(land);
  }

  private _harvest(land: Land): void {
    const { workers, owner } = land;
    if (!owner) return;
    for (const worker of workers)
      if (worker.send) this._waitingHarvests.set(worker, land.harvestFor(worker));
    const harvest = { ...land.harvestFor(owner), gold: 0 };
    Object.assign(land, { workers: [], plundered: 0 });
    this._note({ ...harvest, kind: Kind.OCCUPY_END, land, master: owner, reportId: NO_REPORT });
  }

  /** Lets a simulated lord take, conquer or plunder a land. */
  private _act(): void {
    const [land] = draw(this._candidates(), 1);
    const isIdle = (one: Warlord) => !one.send && !this.of(one);
    const [lord] = draw(
      this._warlords.filter((one) => isIdle(one) && one.country !== land.country),
      1,
    );
    if (!lord || land.protectedUntil > this._now) return;
    const left = secondsSince(this._now, land.end);
    if (!land.owner) this.take(land, lord);
    else if (land.isSmall) return;
    else if (left <= DEFENDED && roll(2) === 0) this.force(land, lord);
    else this.plunder(land, lord);
    const friends = this._warlords.filter((one) => isIdle(one) && one.country === lord.country);
    if (land.owner === lord && !land.isSmall) {
      for (const friend of draw(friends, roll(LAND_PLACES))) this.follow(land, friend);
    }
  }

  /** Candidates for the next action; half of the time only free lands. */
  private _candidates(): readonly Land[] {
    const played = this.all.filter(({ workers }) => workers.some(({ send }) => send));
    const free = this.all.filter(({ owner }) => !owner);
    if (played.length > 0 && roll(PLAYER_LAND_ODDS) === 0) return played;
    return free.length > 0 && roll(2) === 0 ? free : this.all;
  }

  /** Fills the lands and their history with the state at the server's start. */
  private _settle(): void {
    const lordOf = (id: number) => this._warlords.find((one) => one.id === id);
    const isGreat = ({ row }: Land) => row.type !== RedLandType.SMALL;
    for (const { ident, holders, minutesLeft, plundered } of landRows) {
      const land = this.all.find((one) => isGreat(one) && one.row.ident === ident);
      const workers = holders.flatMap((id) => lordOf(id) ?? []);
      if (land) Object.assign(land, { workers, end: endOf(60 * minutesLeft), plundered });
    }
    for (const { status, land: ident, master: id, other, food, money, gold } of eventRows) {
      const land = this.all.find((one) => isGreat(one) && one.row.ident === ident);
      const master = lordOf(id);
      if (!land || !master) continue;
      const goods = { silver: money, food, gold };
      const reportId = NO_REPORT;
      this.events.push({ ...goods, kind: status, land, master, other: lordOf(other), reportId });
    }
    const small = this.all.filter((land) => land.isSmall);
    const idle = this._warlords.filter((one) => !this.of(one));
    const lords = draw(idle, small.length / 2);
    for (const [place, lord] of lords.entries()) small[2 * place].take(lord, endOf(roll(SEASON)));
  }
}

/** Sends players a letter about an event on their land. */
function sendLetters(workers: readonly Warlord[], event: LandEvent): void {
  for (const { send, player } of workers) if (send) player.mailbox.post(letterAbout(event));
}
