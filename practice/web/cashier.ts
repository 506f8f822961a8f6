import type { Game } from '../game/Game';
import { GOLD_RATE } from '../game/recharge/paidGold';

export interface Order {
  readonly username: string;
  readonly serverId: string;
  /** In units of money. */
  readonly amount: number;
  /** The gift or pass that is paid for in place of gold. */
  readonly gift?: string;
}

/** Takes an order as paid and books it. Gives what it is worth in gold; 0 where nobody plays under that name. */
export function book(game: Game, { username, serverId, amount, gift }: Order): number {
  const seat = game.accounts.find(username)?.seats.find((one) => one.serverId === serverId);
  const gold = Math.floor(amount * GOLD_RATE);
  if (!seat || !(gold > 0)) return 0;
  seat.buy({ gold, gift: gift || undefined });
  return gold;
}
