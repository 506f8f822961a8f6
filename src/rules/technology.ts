import type { EFFECT_TYPE } from '@/core/enum/TypeEnum';

/** Technologies that are asked for outside battles, by their rows. */
export enum TechId {
  LEVY = 5,
  FARMING = 6,
}

/** Technologies of the lord. The other rows belong to formations and legions. */
export const STUDIED: readonly number[] = [1, 2, 3, 4, TechId.LEVY, TechId.FARMING];

interface Growth {
  readonly baseValue: number;
  readonly increase: number;
}

/** Effect of a technology at a level. */
export const gainOfTech = ({ baseValue, increase }: Growth, level: number): number =>
  baseValue + increase * level;

interface Effects {
  readonly Effect: readonly (Growth & { readonly effectType: EFFECT_TYPE })[];
}

/** What technologies at their levels add together to everything with that effect, as a fraction. */
export const shareOfTechs = (
  levels: Iterable<readonly [id: number, level: number]>,
  rowOf: (id: number) => Effects | null,
  effect: EFFECT_TYPE,
): number =>
  [...levels]
    .flatMap(([id, level]) => (rowOf(id)?.Effect ?? []).map((one) => ({ one, level })))
    .filter(({ one }) => one.effectType === effect)
    .reduce((share, { one, level }) => share + gainOfTech(one, level), 0);

/** The merit for the next level; rows without a step count as one. */
export const priceOfTech = (step: number, level: number): number => (level + 1) * (step || 1);

export const priceOfNavy = (level: number): number => level * level * 60;

/** The highest level that a building of that level allows. */
export const topOfTech = (step: number, buildingLevel: number): number =>
  Math.floor(buildingLevel / (step || 1));
