import type { EFFECT_TYPE } from '@/core/enum/TypeEnum';
import type { EliteForceRates } from '@/static_data/EliteForceJson';
import type { SingleReport } from '@/utils/BattleReport';
import type { Buff } from './buffs';

/** General with his soldiers. */
export type Unit = SingleReport['atker']['units'][number] & {
  readonly leader: number;
  readonly attack: number;
  readonly mental: number;
  /** Attack and defence rates of an elite force. */
  readonly rates?: EliteForceRates;
  /** Effects on this unit alone. */
  readonly effects?: ReadonlyMap<EFFECT_TYPE, number>;
};

/** One side of a battle at its beginning. */
export interface Army extends Omit<SingleReport['atker'], 'units'> {
  readonly units: Unit[];
  /** Effects on all units, by `EFFECT_TYPE`; rates are fractions. */
  readonly effects: ReadonlyMap<EFFECT_TYPE, number>;
  /** Buffs on all units for the whole battle. */
  readonly buffs?: readonly Buff[];
  /** Whether its units act first in each round. */
  readonly isFirst?: boolean;
  /**
   * Whether its lord is a beginner; then the generals of both sides use their skills from the first
   * round.
   */
  readonly isRousing?: boolean;
}

/** Lost soldiers by general id. */
export type Losses = ReadonlyMap<number, number>;

/** Difference between an army before a fight and after it. */
export function lossesOf(before: Army, after: Army): Losses {
  const left = new Map(after.units.map(({ pos, curSoldierNum }) => [pos, curSoldierNum]));
  return new Map(
    before.units.map(({ generalId, pos, curSoldierNum }) => {
      return [generalId, Math.max(0, curSoldierNum - (left.get(pos) ?? 0))];
    }),
  );
}
