import { toInt } from './toInt';

export interface WeaponEffectRow {
  effectType: number;
  value: number;
}

/** Gain of a step of an exclusive weapon. */
export class ExclusiveWeaponEffectData {
  readonly EffectType: number;
  readonly Value: number;

  constructor(row: WeaponEffectRow) {
    this.EffectType = toInt(row.effectType);
    this.Value = Number(row.value) || 0;
  }
}
