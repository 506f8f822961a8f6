import type { Hunter } from '@/rules/hunting';
import type { Player } from '../Player';

/** Player's record for the rules of the hunt. */
export const hunterOf = (player: Player): Hunter => ({
  level: player.level,
  vipLevel: player.info.vip_level,
  getDiscountById: (type) => player.discountOn(type),
});
