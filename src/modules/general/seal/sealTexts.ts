import { EFFECT_TYPE } from '@/core/enum/TypeEnum';
import { withCommas } from '@/engine';
import type { MedalInfo, NewMedalInfo } from '@/network/protocol/ProtocolEquipment';
import { isSenior } from '@/rules/seals';
import type { MedalEffect } from '@/static_data/MedalEffect';
import type { MedalRow } from '@/static_data/MedalJson';
import type { SeniorMedalRow } from '@/static_data/SeniorMedalJson';
import { StaticData } from '@/static_data/StaticData';
import { percentOf } from '@/utils/percentOf';

/** Server data of an ordinary or a senior seal. */
export type SealRecord = MedalInfo | NewMedalInfo;

/** No screen has room for more. */
const MOST_EFFECTS = 4;
const { PLAN_ATTACK_PERCENT, PLAN_DEFENSE_PERCENT } = EFFECT_TYPE;

export function rowOf(medalId: number): MedalRow | SeniorMedalRow | null {
  const { medal, seniorMedal } = StaticData.instance;
  return isSenior(medalId) ? seniorMedal.getItemById(medalId) : medal.getItemById(medalId);
}

/** The level of a senior seal; ordinary ones have none. */
export const levelOf = (seal: SealRecord): number => ('level' in seal ? seal.level : 0);

export function effectsOf(medalId: number, level: number): readonly MedalEffect[] {
  const { medal, seniorMedal } = StaticData.instance;
  return isSenior(medalId)
    ? seniorMedal.getEffects(medalId, level)
    : medal.getEffects(medalId).slice(0, MOST_EFFECTS);
}

export const isPercent = (type: EFFECT_TYPE): boolean =>
  type >= EFFECT_TYPE.REDUCTION_PERCENT &&
  type <= EFFECT_TYPE.WORKSHOP_TRADE_PERCENT &&
  type !== EFFECT_TYPE.CROP_MEMBERS_COUNT;

/** The name of an effect, without the note that it is a share. */
export function nameOf({ effectType }: MedalEffect): string {
  const name = StaticData.instance.types.getEffectTypeDisplay(effectType);
  return isPercent(effectType) ? name.split('(')[0] : name;
}

/** Long names in two characters, such as 普攻 for 普通攻击. */
export function shortNameOf(effect: MedalEffect): string {
  const name = nameOf(effect);
  const isPlan = [PLAN_ATTACK_PERCENT, PLAN_DEFENSE_PERCENT].includes(effect.effectType);
  return name.length < 4 ? name : name[isPlan ? 1 : 0] + name[2];
}

/** Shares in percent, without the traces of the calculation. */
export const shownValueOf = ({ effectType, value }: MedalEffect): number =>
  isPercent(effectType) ? percentOf(value) : value;

export const gainText = (type: EFFECT_TYPE, shownValue: number): string =>
  `+${withCommas(shownValue)}${isPercent(type) ? '%' : ''}`;

export const valueTextOf = (effect: MedalEffect): string =>
  gainText(effect.effectType, shownValueOf(effect));

/** The technology that an effect goes with, in brackets. */
export function technologyOf({ techId }: MedalEffect): string {
  return techId ? `(${StaticData.instance.tech.getItemById(techId)?.name ?? ''})` : '';
}
