import { BuildEnum } from '@/core/enum/BuildEnum';
import type { EFFECT_TYPE } from '@/core/enum/TypeEnum';
import { SHARE_OF_POINT } from '@/rules/lordSkills';
import { sum } from '@/utils/sum';
import type { Player } from '../Player';

/** Prosperity of a lord's city, which levies and prices depend on. */
export const prosperityOf = ({ buildings }: Player): number => 700 + sum(buildings.values());

/** Level of the mint, which is that of the navy's hall. */
export const mintOf = ({ buildings }: Player): number => buildings.get(BuildEnum.NAVY_HALL) ?? 0;

/** Bonus of a lord's skill as a fraction. */
export const skillShareOf = ({ skillPoints }: Player, effect: EFFECT_TYPE): number =>
  SHARE_OF_POINT * (skillPoints.get(effect) ?? 0);
