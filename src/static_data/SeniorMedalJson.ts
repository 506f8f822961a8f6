import { BaseStaticDataJson } from './BaseStaticDataJson';
import { MedalEffect } from './MedalEffect';
import type { SimpleRow } from './SimpleJsonData';
import { toInt } from './toInt';

type Slot = 1 | 2 | 3 | 4;

export type SeniorMedalRow = SimpleRow & {
  /** The two ordinary seals that it is composed of. */
  mm1: number;
  mm2: number;
  /** Two effect types that gain a bonus with every ten levels, and the bonuses, joined by "|". */
  actType: number;
  actAttr: string;
  actType2: number;
  actAttr2: string;
} & {
  /** The effect type of each slot, 0 for an empty one. */
  [Column in `attrType${Slot}`]: number;
} & {
  /** A fraction for percent types, else the value of every level, joined by "|". */
  [Column in `effectValue${Slot}`]: number | string;
};

const SLOTS: readonly Slot[] = [1, 2, 3, 4];
const LEVELS_PER_BONUS = 10;

/** The seals that are composed of two ordinary ones. */
export class SeniorMedalJson extends BaseStaticDataJson<SeniorMedalRow> {
  static readonly FILE_NAME = 'SeniorMedal';
  protected readonly topKey = 'SeniorMedal';

  getEffects(medalId: number, level: number): MedalEffect[] {
    const row = this.getItemById(medalId);
    return SLOTS.map((slot) => toInt(row?.[`attrType${slot}`]))
      .filter((effectType) => effectType > 0)
      .map((effectType) => {
        const value = this.getEffectValue(medalId, effectType, level);
        return new MedalEffect({ effectType, value, techId: 0 });
      });
  }

  /** Bonus of a seal for an attribute at a level. */
  getEffectValue(medalId: number, effectType: number, level: number): number {
    const row = this.getItemById(medalId);
    const slot = SLOTS.find((number) => row?.[`attrType${number}`] === effectType);
    if (!row || !slot) {
      return 0;
    }
    const values = String(row[`effectValue${slot}`]).split('|');
    if (values.length === 1) {
      return Number(values[0]);
    }
    return toInt(values[level - 1]) + bonusOf(row, effectType, level);
  }
}

function bonusOf(row: SeniorMedalRow, effectType: number, level: number): number {
  if (effectType === row.actType) {
    return sumBonuses(row.actAttr, level);
  }
  return effectType === row.actType2 ? sumBonuses(row.actAttr2, level) : 0;
}

function sumBonuses(bonuses: string, level: number): number {
  const reached = bonuses.split('|').slice(0, Math.floor(level / LEVELS_PER_BONUS));
  return reached.reduce((sum, bonus) => sum + toInt(bonus), 0);
}
