import { MedalEffect } from './MedalEffect';
import { MedalJson } from './MedalJson';
import { toInt } from './toInt';

/** The ordinary seals with what they add. */
export class MedalConfig extends MedalJson {
  private readonly _medalEffect = new Map(
    Object.values(this.json).map((row) => [
      toInt(row.ident),
      (row.Effects?.[0].Effect ?? []).map((effect) => new MedalEffect(effect)),
    ]),
  );

  getEffects(medalId: number): readonly MedalEffect[] {
    return this._medalEffect.get(medalId) ?? [];
  }

  /** Bonus of a seal for an attribute, without effects that improve a technology. */
  getEffectValue(medalId: number, effectType: number): number {
    const effect = this.getEffects(medalId).find((entry) => entry.effectType === effectType);
    return effect && !effect.techId ? effect.value : 0;
  }
}
