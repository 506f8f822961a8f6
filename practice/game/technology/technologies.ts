import { CommonConfig } from '@/core/config/CommonConfig';
import { EFFECT_TYPE } from '@/core/enum/TypeEnum';
import { gainOfTech, STUDIED, shareOfTechs, type TechId } from '@/rules/technology';
import type { TechRow } from '@/static_data/TechJson';
import { rowsOf } from '../../tables';
import { booksOf } from '../new_world/LegionBooks';
import type { Player } from '../Player';

const rows = rowsOf<TechRow>('Tech', 'Tech');
/** Effects on the city or the corps, which are left out for armies. */
const PEACEFUL: readonly EFFECT_TYPE[] = [
  EFFECT_TYPE.CROP_MEMBERS_COUNT,
  EFFECT_TYPE.POSTWAR_RECOVER_PERCENT,
  EFFECT_TYPE.LEVY_PERCENT,
  EFFECT_TYPE.BATTLE_ACHIEVEMENT_PERCENT,
  EFFECT_TYPE.WORLD_RESOURCE_YIELD_PERCENT,
  EFFECT_TYPE.BATTLE_PRESTIGE_PERCENT,
  EFFECT_TYPE.WORKSHOP_TRADE_PERCENT,
  EFFECT_TYPE.RESOURCE_OUTPUT,
];

/** Bonus of a technology as a fraction. */
export const shareOfTech = ({ techs }: Player, id: TechId): number =>
  gainOfTech(rows[id].Effect[0], techs.get(id) ?? 0);

/** Levels of the technologies of the player's corps or, in the new world, of his legion. */
function jointStudies({ corps, legion }: Player): (readonly [id: number, level: number])[] {
  if (legion) return booksOf(legion).studies.map(({ tech_id, level }) => [tech_id, level]);
  return [...(corps?.studies ?? [])].map(([id, { level }]) => [id, level]);
}

/** Bonus from the corps' or legion's technologies as a fraction. */
export const shareOfCorps = (player: Player, effect: EFFECT_TYPE): number =>
  shareOfTechs(jointStudies(player), (id) => rows[id], effect);

/** Effects of all technologies on a lord's armies. */
export function armsOf(player: Player): { type: EFFECT_TYPE; gain: number }[] {
  const { techs, info } = player;
  const levels = [
    ...STUDIED.map((id) => [id, techs.get(id) ?? 0] as const),
    [CommonConfig.NAVY_TECH_ID, info.navy_level] as const,
    ...jointStudies(player),
  ];
  return levels
    .flatMap(([id, level]) =>
      rows[id].Effect.map((one) => ({ type: one.effectType, gain: gainOfTech(one, level) })),
    )
    .filter(({ type, gain }) => gain > 0 && !PEACEFUL.includes(type));
}
