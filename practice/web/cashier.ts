import type { Game } from '../game/Game';
import { GOLD_RATE } from '../game/recharge/paidGold';

export interface Order {
  readonly username: string;
  readonly serverId: string;
  /** Price in units of money. */
  readonly amount: number;
  /** Gift or pass bought in place of gold. */
  readonly gift?: string;
}

/** Books an order as paid, and returns its value in gold; 0 if there is no such role. */
export function book(game: Game, { username, serverId, amount, gift }: Order): number {
  const seat = game.accounts.find(username)?.seats.find((one) => one.serverId === serverId);
  const gold = Math.floor(amount * GOLD_RATE);
  if (!seat || !(gold > 0)) return 0;
  seat.buy({ gold, gift: gift || undefined });
  return gold;
}
