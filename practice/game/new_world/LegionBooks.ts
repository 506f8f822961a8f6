import { LEGION_TECH } from '@/core/enum/LegionEnum';
import { LEGION_TECHS, priceOfLegionTech, topOfLegionTech } from '@/rules/legion';
import { gainOfTech } from '@/rules/technology';
import type { TechRow } from '@/static_data/TechJson';
import { rowsOf } from '../../tables';
import type { Legion } from './Legion';
import type { Warlord } from './Warlord';

/** How far the other technologies are, by the level of the legion. */
const OTHERS = 0.6;
/** The part of what its members have brought that is still there. */
const SAVED = 0.2;

const techs = rowsOf<TechRow>('Tech', 'Tech');

/** What a legion writes down: who wants to join it, what it has, and what it studies. */
export class LegionBooks {
  /** The fight power from which on somebody can join. */
  powerLimit = 0;
  readonly applicants: Warlord[] = [];
  /** What its members have brought, and nobody has spent. */
  fund: number;
  /** Who takes over the command, and when, in milliseconds since 1970. */
  heir: { readonly warlord: Warlord; readonly at: number } | null = null;
  /** What has been done towards the next level of each technology. */
  private readonly _efforts = new Map<number, number>();
  private readonly _levels = new Map<number, number>();

  constructor(private readonly _legion: Legion) {
    const { level, members } = _legion;
    this.fund = Math.round(SAVED * members.reduce((sum, one) => sum + one.contribute, 0));
    for (const id of LEGION_TECHS) this._levels.set(id, Math.max(1, Math.round(OTHERS * level)));
  }

  /** How many members it has room for. */
  get room(): number {
    const { initLevel, Effect } = techs[LEGION_TECH.LEGION_LVL];
    return gainOfTech(Effect[0], this._legion.level - initLevel);
  }

  get isFull(): boolean {
    return this._legion.members.length >= this.room;
  }

  forget(applicant: Warlord): void {
    const place = this.applicants.indexOf(applicant);
    if (place >= 0) this.applicants.splice(place, 1);
  }

  /** A member brings something. */
  credit(warlord: Warlord, amount: number): void {
    const whole = Math.round(amount);
    warlord.contribute += whole;
    this.fund += whole;
  }

  // Technologies

  get studies() {
    return LEGION_TECHS.map((id) => ({
      tech_id: id,
      exp: this._efforts.get(id) ?? 0,
      level: this.levelOf(id),
    }));
  }

  /** The first one is the size of the legion itself. */
  levelOf(id: number): number {
    return id === LEGION_TECH.LEGION_LVL ? this._legion.level : (this._levels.get(id) ?? 0);
  }

  /** What the next level still takes; it takes more than there is where there is none. */
  missingFor(id: number): number {
    const level = this.levelOf(id);
    if (!level || level >= topOfLegionTech(id)) return Number.POSITIVE_INFINITY;
    const price = priceOfLegionTech(techs[id].Cost[0].increase, level);
    return price - (this._efforts.get(id) ?? 0);
  }

  /** Members work on a technology; its last step is for who pays the rest. */
  study(id: number, effort: number): void {
    const missing = this.missingFor(id);
    if (missing < Number.POSITIVE_INFINITY) {
      this._efforts.set(id, (this._efforts.get(id) ?? 0) + Math.min(effort, missing - 1));
    }
  }

  /** Pays what is missing, if it can. */
  raise(id: number): boolean {
    const price = this.missingFor(id);
    if (price > this.fund) return false;
    this.fund -= price;
    this._efforts.delete(id);
    if (id === LEGION_TECH.LEGION_LVL) this._legion.level++;
    else this._levels.set(id, this.levelOf(id) + 1);
    return true;
  }
}

const books = new WeakMap<Legion, LegionBooks>();

export function booksOf(legion: Legion): LegionBooks {
  const known = books.get(legion) ?? new LegionBooks(legion);
  books.set(legion, known);
  return known;
}
