import { toInt } from './toInt';

/** Effect of a seal. */
export class MedalEffect {
  readonly effectType: number;
  /** The technology that the effect improves, 0 for an attribute of the generals. */
  readonly techId: number;
  readonly value: number;

  constructor(row: { effectType: number; value: number; techId: number }) {
    this.effectType = toInt(row.effectType);
    this.techId = toInt(row.techId);
    this.value = Number(row.value);
  }
}
