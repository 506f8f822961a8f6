import { BaseStaticDataJson, type Group } from './BaseStaticDataJson';
import { MedalEffect } from './MedalEffect';
import type { SimpleRow } from './SimpleJsonData';
import { toInt } from './toInt';

export interface MedalRow extends SimpleRow {
  /** The lord's level from which the seal can be bought. */
  level: number;
  /** Its price in gold, before what the task takes off. */
  cost: number;
  Condition: { desc: string; count: number }[];
  Effects?: Group<'Effect', { effectType: number; value: number; techId: number }[]>;
}

/** The ordinary seals. */
export class MedalConfig extends BaseStaticDataJson<MedalRow> {
  static readonly FILE_NAME = 'Medal';
  protected readonly topKey = 'Medal';

  private readonly _medalEffect = new Map(
    Object.values(this.json).map((row) => [
      toInt(row.ident),
      (row.Effects?.[0].Effect ?? []).map((effect) => new MedalEffect(effect)),
    ]),
  );

  /** What a seal adds to an attribute; effects that improve a technology do not count. */
  getEffectValue(medalId: number, effectType: number): number {
    const effects = this._medalEffect.get(medalId);
    const effect = effects?.find((entry) => entry.effectType === effectType);
    return effect && !effect.techId ? effect.value : 0;
  }
}
