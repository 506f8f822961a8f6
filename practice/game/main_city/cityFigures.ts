import { BuildEnum } from '@/core/enum/BuildEnum';
import type { EFFECT_TYPE } from '@/core/enum/TypeEnum';
import { SHARE_OF_POINT } from '@/rules/lordSkills';
import type { Player } from '../Player';

/** How well a lord's city does: what it levies and sells depends on it. */
export const prosperityOf = ({ buildings }: Player): number =>
  700 + [...buildings.values()].reduce((total, level) => total + level, 0);

/** The mint grows with the hall of the navy. */
export const mintOf = ({ buildings }: Player): number => buildings.get(BuildEnum.NAVY_HALL) ?? 0;

/** What one of his skills adds, as a fraction. */
export const skillShareOf = ({ skillPoints }: Player, effect: EFFECT_TYPE): number =>
  SHARE_OF_POINT * (skillPoints.get(effect) ?? 0);
