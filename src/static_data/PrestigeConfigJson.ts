import { BaseStaticDataJson } from './BaseStaticDataJson';

/** A post that prestige earns. */
export interface OfficerRow {
  ident: number;
  name: string;
  /** The prestige from which the post is held. */
  prestige: number;
  /** The experience that leads from this post to the next. */
  needExp: number;
  salary: number;
  jade: number;
  atkDamageRate: number;
  defDamageRate: number;
  /** Function that the post unlocks: an `OFFICIAL_FUNCTION` and its value. */
  Function?: { funcType: number; value: number }[];
  /** The general who joins, by country. */
  Recruit?: { countryType: number; generalId: number }[];
}

/** The experience that earns the first post. */
const FIRST_POST_EXP = 5;

/** The posts of the prestige office, lowest first. */
export class PrestigeConfigJson extends BaseStaticDataJson<OfficerRow> {
  static readonly FILE_NAME = 'PrestigeCfg';
  protected readonly topKey = 'Officer';

  readonly official: readonly OfficerRow[] = Object.values(this.json);
  /** The total experience at which each post is reached. */
  readonly startExps = this._sumStartExps();

  getOfficerByExp(exp: number): OfficerRow | undefined {
    return this.official[this._indexByExp(exp)];
  }

  /** The post held with that prestige, or the one after it. */
  getOfficerByPrestige(prestige: number, next = false): OfficerRow | undefined {
    const held = this.official.findLastIndex((row) => row.prestige <= prestige);
    return this.official[next ? held + 1 : held];
  }

  /** Number of things of a kind that a lord's office allows. */
  allowedBy(exp: number, kind: number): number {
    const posts = this.official.slice(0, this._indexByExp(exp) + 1);
    const allowing = posts.findLast((post) => post.Function?.[0]?.funcType === kind);
    return allowing?.Function?.[0].value ?? 1;
  }

  isMax(exp: number): boolean {
    return this._indexByExp(exp) === this.official.length - 1;
  }

  /** The experience gathered since the post was reached; the last one is full some day. */
  getCurrentLevelExp(exp: number): number {
    const place = this._indexByExp(exp);
    const gathered = exp - (this.startExps[place] ?? 0);
    return Math.min(gathered, this.official[place]?.needExp ?? gathered);
  }

  private _indexByExp(exp: number): number {
    return this.startExps.findLastIndex((start) => start <= exp);
  }

  private _sumStartExps(): number[] {
    let total = FIRST_POST_EXP;
    return this.official.map((row) => {
      const start = total;
      total += row.needExp;
      return start;
    });
  }
}
