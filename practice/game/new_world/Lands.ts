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

/** Seconds from taking a land to its harvest, and of peace after it has been plundered. */
export const SEASON = 28_800;
const PEACE = 3600;
/** Seconds from one deed of a lord whom nobody plays to the next, of which so many are caught up with. */
const PACE = 600;
const MOST_DEEDS = 300;
/** Each so many of their deeds are meant for a land on which a player works. */
const VISIT = 12;
/** The part of a harvest that a plunderer carries off, and how often he finds gold, and how much. */
const LOOT = 0.1;
const LUCK = 0.2;
const GOLD = 8;
/** So many events are remembered. */
const REMEMBERED = 30;

/** Something that has happened on a land. */
export interface LandEvent {
  readonly kind: Kind;
  readonly land: Land;
  readonly master: Warlord;
  /** Who has come to plunder it, or to take it. */
  readonly other?: Warlord;
  readonly silver: number;
  readonly food: number;
  readonly gold: number;
  readonly reportId: string;
}

const NOTHING = { silver: 0, food: 0, gold: 0 };

/** Hears of each land on which something has changed. */
type Tell = (land: Land) => void;

/** The lands of the new world, on which lords work, which they plunder, and from which they drive each other. */
export class Lands {
  readonly all: readonly Land[];
  /** The last one first. */
  readonly events: LandEvent[] = [];
  /** What players have earned and not yet been given. */
  private readonly _barns = new Map<Warlord, Harvest>();
  /** The moment that the lands have reached, and that of the next deed there, in milliseconds since 1970. */
  private _now = Date.now();
  private _nextDeed = endOf(PACE);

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

  /** The land on which somebody works. */
  of(warlord: Warlord): Land | undefined {
    return this.all.find(({ workers }) => workers.includes(warlord));
  }

  /** Small ones that nobody works on. */
  get free(): Land[] {
    return this.all.filter((land) => land.isSmall && !land.owner);
  }

  /** Takes what a player has earned. */
  collect(warlord: Warlord): Harvest | undefined {
    const harvest = this._barns.get(warlord);
    this._barns.delete(warlord);
    return harvest;
  }

  // What lords do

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
    if (isWon) land.lose(loot, endOf(PEACE, this._now));
    const kind = isWon ? Kind.PLUNDER_SUC : Kind.PLUNDER_FAIL;
    const won = isWon ? loot : NOTHING;
    const event = { ...won, kind, land, master, other: robber, reportId };
    writeTo([master], event);
    return this._note(event);
  }

  /** Drives everybody away, if the owner is beaten. */
  force(land: Land, warlord: Warlord): LandEvent {
    const { workers } = land;
    const former = land.owner ?? warlord;
    const { isWon, reportId } = this._judge(warlord, former);
    if (isWon) land.take(warlord, endOf(SEASON, this._now));
    const kind = isWon ? Kind.FORCE_OCCUPY_SUC : Kind.FORCE_OCCUPY_FAIL;
    const [master, other] = isWon ? [warlord, former] : [former, warlord];
    const event = { ...NOTHING, kind, land, master, other, reportId };
    writeTo(workers, event);
    return this._note(event);
  }

  private _note(event: LandEvent): LandEvent {
    this.events.unshift(event);
    this.events.splice(REMEMBERED);
    this._tell(event.land);
    return event;
  }

  // Time

  /** Catches up with it: harvests come in, and lords whom nobody plays look for something to do. */
  live(): void {
    const end = Date.now();
    const pace = endOf(PACE, 0);
    this._nextDeed = Math.max(this._nextDeed, end - MOST_DEEDS * pace);
    for (; this._nextDeed <= end; this._nextDeed += pace) {
      this._reach(this._nextDeed);
      this._stir();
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
    for (const worker of workers) if (worker.send) this._barns.set(worker, land.harvestFor(worker));
    const harvest = { ...land.harvestFor(owner), gold: 0 };
    Object.assign(land, { workers: [], plundered: 0 });
    this._note({ ...harvest, kind: Kind.OCCUPY_END, land, master: owner, reportId: NO_REPORT });
  }

  /** One of them goes to some land. */
  private _stir(): void {
    const [land] = draw(this._goals(), 1);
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

  /** Where he may go: every second one looks for a free land. */
  private _goals(): readonly Land[] {
    const played = this.all.filter(({ workers }) => workers.some(({ send }) => send));
    const free = this.all.filter(({ owner }) => !owner);
    if (played.length > 0 && roll(VISIT) === 0) return played;
    return free.length > 0 && roll(2) === 0 ? free : this.all;
  }

  /** Who works where when the server is started, and what has happened before. */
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

/** Who is not there to see it reads of it later. */
function writeTo(workers: readonly Warlord[], event: LandEvent): void {
  for (const { send, player } of workers) if (send) player.mailbox.post(letterAbout(event));
}
