import type { Hunter } from '@/rules/hunting';
import type { Player } from '../Player';

/** The player, as the rules of the hunt see him. */
export const hunterOf = (player: Player): Hunter => ({
  level: player.level,
  vipLevel: player.info.vip_level,
  getDiscountById: (type) => player.discountOn(type),
});
