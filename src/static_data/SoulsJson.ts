import { BaseStaticDataJson, type KeyedRows } from './BaseStaticDataJson';
import { toInt } from './toInt';

export interface SoulRow {
  ident: number;
  name: string;
  desc: string;
  /** The reward kind by which the soul's experience is counted. */
  costType: number;
  /** Rising levels: the experience that reaches each, and the bonus as a fraction. */
  Level: { ident: number; exp: number; value: number }[];
}

/** The five weapon souls. */
export class SoulsJson extends BaseStaticDataJson<SoulRow> {
  static readonly FILE_NAME = 'Souls';
  protected readonly topKey = 'Soul';

  get itemsJson(): KeyedRows<SoulRow> {
    return this.json;
  }

  /** The level that a soul's experience reaches. */
  getSoulLevel(type: number, exp: number): number {
    const soul = Object.values(this.json).find((row) => toInt(row.costType) === type);
    const levels = soul?.Level ?? [];
    const next = levels.findIndex((level) => toInt(level.exp) > exp);
    return next < 0 ? levels.length : next;
  }

  getSoulDesc(id: number): string | undefined {
    return this.getItemById(id)?.desc;
  }
}
