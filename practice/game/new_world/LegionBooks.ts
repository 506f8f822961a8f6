import { LEGION_TECH } from '@/core/enum/LegionEnum';
import { LEGION_TECHS, priceOfLegionTech, topOfLegionTech } from '@/rules/legion';
import { gainOfTech } from '@/rules/technology';
import type { TechRow } from '@/static_data/TechJson';
import { rowsOf } from '../../tables';
import type { Legion } from './Legion';
import type { Warlord } from './Warlord';

/** Level of the other technologies, as a share of the legion's level. */
const OTHERS = 0.6;
/** Share of the members' contributions that is unspent at first. */
const SAVED = 0.2;

const techs = rowsOf<TechRow>('Tech', 'Tech');

/** Applications, funds and technologies of a legion. */
export class LegionBooks {
  /** Lowest fight power of new members. */
  powerLimit = 0;
  readonly applicants: Warlord[] = [];
  /** Unspent contributions. */
  fund: number;
  /** Next commander, and the time of the change in milliseconds since 1970. */
  heir: { readonly warlord: Warlord; readonly at: number } | null = null;
  /** Progress towards the next level of each technology. */
  private readonly _efforts = new Map<number, number>();
  private readonly _levels = new Map<number, number>();

  constructor(private readonly _legion: Legion) {
    const { level, members } = _legion;
    this.fund = Math.round(SAVED * members.reduce((sum, one) => sum + one.contribute, 0));
    for (const id of LEGION_TECHS) this._levels.set(id, Math.max(1, Math.round(OTHERS * level)));
  }

  /** Largest number of members. */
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

  /** Adds a contribution to a member's record and to the fund. */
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

  /** Level of a technology; the first one is the legion itself. */
  levelOf(id: number): number {
    return id === LEGION_TECH.LEGION_LVL ? this._legion.level : (this._levels.get(id) ?? 0);
  }

  /** Progress that the next level still needs; Infinity after the last level. */
  missingFor(id: number): number {
    const level = this.levelOf(id);
    if (!level || level >= topOfLegionTech(id)) return Number.POSITIVE_INFINITY;
    const price = priceOfLegionTech(techs[id].Cost[0].increase, level);
    return price - (this._efforts.get(id) ?? 0);
  }

  /** Adds progress to a technology; the last step has to be paid from the fund. */
  study(id: number, effort: number): void {
    const missing = this.missingFor(id);
    if (missing < Number.POSITIVE_INFINITY) {
      this._efforts.set(id, (this._efforts.get(id) ?? 0) + Math.min(effort, missing - 1));
    }
  }

  /** Pays the last step of a level, and returns whether the fund suffices. */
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
