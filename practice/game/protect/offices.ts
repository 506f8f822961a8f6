/*
 * Derives a lord's office and his progress from his prestige alone, so neither is stored and they
 * can't disagree.
 */
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { type OfficerRow, PrestigeConfigJson } from '@/static_data/PrestigeConfigJson';
import type { Player } from '../Player';
import { table } from '../table';

export const offices = table(PrestigeConfigJson);

/** Office of a lord, which depends only on his prestige. */
export const officeOf = ({ goods }: Player): OfficerRow | undefined =>
  offices.getOfficerByPrestige(goods.get(Kind.PRESTIGE));

/** Progress towards the next office. */
export function officeExpOf(player: Player): number {
  const office = officeOf(player);
  if (!office) return 0;
  const prestige = player.goods.get(Kind.PRESTIGE);
  const next = offices.getOfficerByPrestige(prestige, true);
  // With offices at 100 and 300 prestige, 150 gives 0.25, and a needExp of 40 then adds 10. The
  // last office counts as complete.
  const done = next ? (prestige - office.prestige) / (next.prestige - office.prestige) : 1;
  return offices.startExps[offices.official.indexOf(office)] + Math.floor(done * office.needExp);
}
