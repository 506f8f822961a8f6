import { BaseStaticDataJson, type KeyedRows } from './BaseStaticDataJson';
import { toInt } from './toInt';

/** A level, the experience that reaches it, and the bonus there. */
export interface SoulLevelRow {
  ident: number;
  exp: number;
  /** A fraction for the dragon and the tortoise, else a plain number. */
  value: number;
}

export interface SoulRow {
  ident: number;
  name: string;
  desc: string;
  /** The reward kind by which the soul's experience is counted. */
  costType: number;
  /** Levels in ascending order. */
  Level: SoulLevelRow[];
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

  /** Level of a soul; undefined outside the table. */
  getLevel(id: number, level: number): SoulLevelRow | undefined {
    return this.getItemById(id)?.Level.find(({ ident }) => toInt(ident) === level);
  }

  /** The experience of the last level: a soul takes no more. */
  getTopExp(id: number): number {
    return this.getItemById(id)?.Level.at(-1)?.exp ?? 0;
  }

  getSoulDesc(id: number): string | undefined {
    return this.getItemById(id)?.desc;
  }
}
