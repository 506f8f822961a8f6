import { CommonConfig } from '@/core/config/CommonConfig';
import { RoleTitleEnum } from '@/core/enum/RoleEnum';
import type { COUNTRY_TYPE, NATION_RIGHT_TYPE } from '@/core/enum/TypeEnum';
import { NationPosJson } from '@/static_data/NationPosJson';
import { daysPassed } from '../date';
import type { Player } from '../Player';
import { table } from '../table';
import { COURTIERS } from './courtiers';

const { NATION_TREASURY_LIMIT: LIMIT, NATION_THRESHOLD_VALUE: THRESHOLD } = CommonConfig;
const offices = table(NationPosJson);
const OFFICES = Object.keys(offices.json).length;

/** Share by which the feats of simulated lords grow each day. */
const GROWTH = 0.01;
/** Silver that earns one feat; the affair of the day earns two. */
const SILVER_EACH = 100;
const DOUBLED = 2;
/** Initial progress of the affairs. */
const AFFAIRS = [128_640, 96_250, 143_800, 110_420];
/**
 * Initial treasury, its income for each hour, feat and gift of gold, and the price of a largess.
 */
const TREASURY = { atFirst: 420_000, perHour: 3_000, perFeat: 0.1, perGift: 10_000 } as const;
const LARGESS = 500_000;
/** Feats of a veteran account, as a multiple of those of the first official below the king. */
const VETERAN_LEAD = 1.05;

/** Number of the server's day. */
const today = (): number => Math.floor(daysPassed());

/** Government of a nation: its offices, affairs and treasury. */
export class Court {
  readonly affairs = [...AFFAIRS];
  /** Whether a largess is given automatically as soon as the treasury allows it. */
  isAutomatic = false;
  /** Number of largesses so far; a player who has taken fewer can take one. */
  largesses = 1;

  private readonly _feats = new Map<Player, number>();
  private readonly _begin = today();
  /** Day for which the offices have been given. */
  private _day = this._begin;
  private _treasury: number = TREASURY.atFirst;
  private _filledAt = daysPassed();
  private _largessDay = -1;

  constructor(
    country: COUNTRY_TYPE,
    private readonly _lords: readonly Player[],
  ) {
    for (const { place, feat } of COURTIERS[country] ?? []) {
      const official = _lords[place];
      official.title = RoleTitleEnum.OFFICER;
      this._feats.set(official, feat);
    }
    this._appoint();
  }

  // Offices

  /** Players with feats, the greatest first. */
  get ranking(): Player[] {
    return [...this._feats.keys()].sort((a, b) => this.featOf(b) - this.featOf(a));
  }

  get officials(): Player[] {
    return this.ranking.slice(0, OFFICES);
  }

  holderOf(office: number): Player | undefined {
    return this.ranking[office - 1];
  }

  featOf(player: Player): number {
    const feat = this._feats.get(player) ?? 0;
    return this._isIdle(player) ? Math.floor(feat * (1 + GROWTH) ** (today() - this._begin)) : feat;
  }

  /** Rank of a player by feats; players without any come last. */
  rankOf(player: Player): number {
    const rank = this.ranking.indexOf(player);
    return rank < 0 ? this._feats.size + 1 : rank + 1;
  }

  mayDo(player: Player, right: NATION_RIGHT_TYPE): boolean {
    return offices.haveNationRight(player.office, right);
  }

  /** Gives a veteran account the feats for the first office below the king. */
  receive(veteran: Player): void {
    const next = this.ranking.slice(1).find((official) => this._isIdle(official));
    if (next) this._earn(veteran, Math.floor(this.featOf(next) * VETERAN_LEAD));
  }

  /** Gives the offices anew on each day, as the feats of simulated lords have grown. */
  turn(): void {
    if (this._day === today()) return;
    this._day = today();
    this._appoint();
  }

  private _earn(player: Player, feat: number): void {
    this._feats.set(player, this.featOf(player) + feat);
    this._appoint();
  }

  private _appoint(): void {
    for (const [index, player] of this.ranking.entries()) {
      player.office = index < OFFICES ? index + 1 : 0;
    }
  }

  private _isIdle(player: Player): boolean {
    return this._lords.includes(player);
  }

  // Affairs

  /** Affair of the day, whose gifts count twice. */
  get doubled(): number {
    return 1 + (today() % AFFAIRS.length);
  }

  /** Takes silver for an affair, and returns the feats that it has earned. */
  give(player: Player, affair: number, silver: number): number {
    const worth = Math.floor(silver / SILVER_EACH);
    const feat = worth * (affair === this.doubled ? DOUBLED : 1);
    this.affairs[affair - 1] += worth;
    this._add(worth * TREASURY.perFeat);
    // Feats of simulated lords grow with the days instead.
    if (!this._isIdle(player)) this._earn(player, feat);
    return feat;
  }

  // The treasury

  get treasury(): number {
    const hours = (daysPassed() - this._filledAt) * 24;
    this._filledAt = daysPassed();
    this._add(hours * TREASURY.perHour);
    return Math.floor(this._treasury);
  }

  get isFull(): boolean {
    return this.treasury >= LIMIT;
  }

  /** Adds a gift of gold to the treasury. */
  fill(): void {
    this._add(TREASURY.perGift);
  }

  get isLargessGiven(): boolean {
    return this._largessDay === today();
  }

  get canAfford(): boolean {
    return this.treasury >= THRESHOLD;
  }

  giveLargess(): void {
    this._treasury -= LARGESS;
    this._largessDay = today();
    this.largesses++;
  }

  private _add(amount: number): void {
    this._treasury = Math.min(LIMIT, this._treasury + amount);
  }
}

const courts = new WeakMap<readonly Player[], Map<COUNTRY_TYPE, Court>>();

/** Court of a country on a server, by its list of lords. */
export function courtOf(lords: readonly Player[], country: COUNTRY_TYPE): Court {
  const ofServer = courts.get(lords) ?? new Map<COUNTRY_TYPE, Court>();
  courts.set(lords, ofServer);
  const court = ofServer.get(country) ?? new Court(country, lords);
  ofServer.set(country, court);
  court.turn();
  return court;
}
