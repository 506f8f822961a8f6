import type { EFFECT_TYPE } from '@/core/enum/TypeEnum';
import type { EliteForceRates } from '@/static_data/EliteForceJson';
import type { SingleReport } from '@/utils/BattleReport';
import type { Buff } from './buffs';

/** A general with his soldiers. */
export type Unit = SingleReport['atker']['units'][number] & {
  readonly leader: number;
  readonly attack: number;
  readonly mental: number;
  /** How well its soldiers strike and stand, if they are an elite force. */
  readonly rates?: EliteForceRates;
  /** What helps it alone, as `effects` help its army. */
  readonly effects?: ReadonlyMap<EFFECT_TYPE, number>;
};

/** One side of a battle before the first blow. */
export interface Army extends Omit<SingleReport['atker'], 'units'> {
  readonly units: Unit[];
  /** What helps all its units, by `EFFECT_TYPE`; rates are fractions. */
  readonly effects: ReadonlyMap<EFFECT_TYPE, number>;
  /** What lies on all its units from the first round to the last. */
  readonly buffs?: readonly Buff[];
  /** Its units strike before all others. */
  readonly isFirst?: boolean;
  /** Its lord is new to war: in his fights the generals of both sides use their skills from the first round. */
  readonly isRousing?: boolean;
}

/** The soldiers that generals have lost, by the generals' ids. */
export type Losses = ReadonlyMap<number, number>;

/** Compares an army with what a fight has left of it. */
export function lossesOf(before: Army, after: Army): Losses {
  const left = new Map(after.units.map(({ pos, curSoldierNum }) => [pos, curSoldierNum]));
  return new Map(
    before.units.map(({ generalId, pos, curSoldierNum }) => {
      return [generalId, Math.max(0, curSoldierNum - (left.get(pos) ?? 0))];
    }),
  );
}
