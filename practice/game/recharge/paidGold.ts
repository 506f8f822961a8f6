import { VipConfig } from '@/static_data/VipConfig';
import type { Player } from '../Player';
import { table } from '../table';

/** Gold for a unit of money. */
export const GOLD_RATE = 10;

const vipLevels = Object.values(table(VipConfig).json);

/** Counts gold as paid for; the total makes the VIP level. */
export function addPaidGold(player: Player, gold: number): void {
  player.paidGold += gold;
  const reached = vipLevels.filter(({ pay }) => pay <= player.paidGold);
  player.info.vip_level = Math.max(...reached.map(({ level }) => level));
}
