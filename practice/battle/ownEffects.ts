import { EFFECT_TYPE as Effect } from '@/core/enum/TypeEnum';
import type { GeneralInfo } from '@/network/protocol/ProtocolGeneral';
import type { Player } from '../game/Player';
import { Buff } from './buffs';
import { skillOf } from './skills';

type Gain = readonly [type: Effect, value: number];

/** Effect in battle of one hundredth in a rate of a worn item. */
const SHARE_OF_RATE = 0.0006;

/** Buffs from weapons and elite forces, which last for the whole battle, as effects. */
const LASTING: Partial<Record<Buff, Effect>> = {
  [Buff.STRONGER]: Effect.ALL_ATTACK_PERCENT,
  [Buff.POISONED]: Effect.ALL_ATTACK_PERCENT,
  [Buff.SWIFT]: Effect.ALL_ATTACK_PERCENT,
  [Buff.GUARDED]: Effect.REDUCTION_PERCENT,
  [Buff.HEALING]: Effect.REDUCTION_PERCENT,
  [Buff.DODGING]: Effect.REDUCTION_PERCENT,
  [Buff.EXPOSED]: Effect.IGNORE_DEFENSE,
  [Buff.GATHERED]: Effect.CRIT_PROBABILITY,
  [Buff.ANSWERING]: Effect.BEAT_BACK_PROBABILITY,
};

/** Effects of battle flags, by their rows "BattleFlagEffect" in the types table. */
const OF_FLAGS: Readonly<Record<number, Effect>> = {
  1: Effect.ALL_ATTACK_PERCENT,
  2: Effect.ALL_DEFENSE_PERCENT,
  3: Effect.ALL_ATTACK_PERCENT,
  4: Effect.REDUCTION_PERCENT,
  5: Effect.REDUCTION_PERCENT,
};

export function sumUp(gains: Iterable<Gain>): Map<Effect, number> {
  const sums = new Map<Effect, number>();
  for (const [type, value] of gains) sums.set(type, (sums.get(type) ?? 0) + value);
  return sums;
}

/**
 * Effects on a general alone: from his equipment's rates, his weapon's skill and his elite force.
 */
export function ownEffects(player: Player, { id, military_id }: GeneralInfo): Gain[] {
  const { items, weapons, eliteForces } = player;
  const ofGear = items
    .filter(({ generalId }) => generalId === id)
    .flatMap(({ rates: { crit, beatBack, decInjure } }): Gain[] => [
      [Effect.CRIT_PROBABILITY, SHARE_OF_RATE * crit],
      [Effect.BEAT_BACK_PROBABILITY, SHARE_OF_RATE * beatBack],
      [Effect.REDUCTION_PERCENT, SHARE_OF_RATE * decInjure],
    ]);
  const { skillId1 = 0, skillId2 = 0 } = weapons.get(id) ?? {};
  const skills = [skillId1, skillId2, ...(eliteForces.get(military_id)?.skillIds ?? [])];
  return [...ofGear, ...skills.flatMap(lastingOf)];
}

const lastingOf = (skillId: number): Gain[] =>
  (skillOf(skillId)?.buffs ?? []).flatMap(({ type, value }) => {
    const effect = LASTING[type];
    return effect ? [[effect, value]] : [];
  });

/** Effects of the flags in an army on all its units. */
export const effectsOfFlags = ({ items }: Player, generalIds: readonly number[]): Gain[] =>
  items
    .filter(({ generalId }) => generalIds.includes(generalId))
    .flatMap(({ flagEffects }) =>
      flagEffects.map(({ effect_type, effect_value }) => [OF_FLAGS[effect_type], effect_value]),
    );
