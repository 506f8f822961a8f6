import { toInt } from './toInt';

export interface WeaponEffectRow {
  effectType: number;
  value: number;
}

/** One thing that a step of an exclusive weapon raises. */
export class ExclusiveWeaponEffectData {
  readonly EffectType: number;
  readonly Value: number;

  constructor(row: WeaponEffectRow) {
    this.EffectType = toInt(row.effectType);
    this.Value = Number(row.value) || 0;
  }
}
