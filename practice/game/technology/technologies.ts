import { CommonConfig } from '@/core/config/CommonConfig';
import { EFFECT_TYPE } from '@/core/enum/TypeEnum';
import { gainOfTech, STUDIED, type TechId } from '@/rules/technology';
import type { TechRow } from '@/static_data/TechJson';
import { rowsOf } from '../../tables';
import type { Player } from '../Player';

const rows = rowsOf<TechRow>('Tech', 'Tech');
/** Of these the city has something, not the army. */
const INCOMES: readonly EFFECT_TYPE[] = [EFFECT_TYPE.LEVY_PERCENT, EFFECT_TYPE.RESOURCE_OUTPUT];

/** How much more there is of something for what has been studied, as a fraction. */
export const shareOfTech = ({ techs }: Player, id: TechId): number =>
  gainOfTech(rows[id].Effect[0], techs.get(id) ?? 0);

/** What the technologies of a lord add to his armies in battle. */
export function armsOf({ techs, info }: Player): { type: EFFECT_TYPE; gain: number }[] {
  const levels = [
    ...STUDIED.map((id) => [id, techs.get(id) ?? 0] as const),
    [CommonConfig.NAVY_TECH_ID, info.navy_level] as const,
  ];
  return levels
    .flatMap(([id, level]) =>
      rows[id].Effect.map((one) => ({ type: one.effectType, gain: gainOfTech(one, level) })),
    )
    .filter(({ type, gain }) => gain > 0 && !INCOMES.includes(type));
}
