import { BaseStaticDataJson, type KeyedRows } from './BaseStaticDataJson';
import { ExclusiveWeaponEffectData, type WeaponEffectRow } from './ExclusiveWeaponEffectData';

/** Ranks by number, in each its levels by number, in each what the step raises. */
interface WeaponSteps<Kind extends string> {
  Rank: KeyedRows<{ Level: KeyedRows<Record<Kind, WeaponEffectRow[]>> }>;
}

interface WeaponAttrsFile {
  /** Attributes of all weapons; an `effectType` is the number of an attribute slot. */
  Attr: [WeaponSteps<'Attr'>];
  /** Effects by attack type. */
  Eff: KeyedRows<WeaponSteps<'Eff'>>;
}

/** Total gains of a weapon up to a rank and level. */
export interface WeaponTotals {
  /** Sum for each attribute slot. */
  attrs: [number, number, number];
  /** The sums of the effects, by type. */
  effs: Map<number, number>;
}

/** Bonuses by ranks and levels of exclusive weapons. */
export class ExclusiveWeaponAttrsJson extends BaseStaticDataJson<
  WeaponSteps<'Attr'>,
  WeaponAttrsFile
> {
  static readonly FILE_NAME = 'ExclusiveWeaponAttrs';
  /** The levels of a rank, from 0. */
  static readonly MAX_LVL = 10;
  protected readonly topKey = 'Attr';

  private _steps?: Map<string, ExclusiveWeaponEffectData[]>;

  /** The attributes of all ranks up to this one, and the effects of all levels up to this one. */
  getEffectsByRankLvlType(attackType: number, rank: number, level: number): WeaponTotals {
    const attrs: WeaponTotals['attrs'] = [0, 0, 0];
    const effs: WeaponTotals['effs'] = new Map();
    for (let i = 1; i <= rank; i++) {
      for (const { EffectType, Value } of this.getAttr(i, 0) ?? []) {
        attrs[EffectType - 1] += Value;
      }
      const levels = i === rank ? level + 1 : ExclusiveWeaponAttrsJson.MAX_LVL;
      for (let j = 0; j < Math.min(levels, ExclusiveWeaponAttrsJson.MAX_LVL); j++) {
        for (const { EffectType, Value } of this.getEff(attackType, i, j) ?? []) {
          effs.set(EffectType, (effs.get(EffectType) ?? 0) + Value);
        }
      }
    }
    return { attrs, effs };
  }

  /** The attributes of exactly that rank and level. */
  getAttr(rank: number, level: number): ExclusiveWeaponEffectData[] | undefined {
    return this._allSteps.get(`${rank}_${level}`);
  }

  /** The effects of exactly that rank and level. */
  getEff(attackType: number, rank: number, level: number) {
    return this._allSteps.get(`${attackType}_${rank}_${level}`);
  }

  private get _allSteps(): Map<string, ExclusiveWeaponEffectData[]> {
    this._steps ??= new Map([
      ...stepsOf(this._data.Attr[0], 'Attr', ''),
      ...Object.entries(this._data.Eff).flatMap(([type, steps]) =>
        stepsOf(steps, 'Eff', `${type}_`),
      ),
    ]);
    return this._steps;
  }
}

function stepsOf<Kind extends string>(steps: WeaponSteps<Kind>, kind: Kind, prefix: string) {
  return Object.entries(steps.Rank).flatMap(([rank, { Level }]) =>
    Object.entries(Level).map(([level, row]): [string, ExclusiveWeaponEffectData[]] => [
      `${prefix}${rank}_${level}`,
      row[kind].map((entry) => new ExclusiveWeaponEffectData(entry)),
    ]),
  );
}
