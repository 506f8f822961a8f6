import type { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { RED_BAG_GET_TIME } from '@/rules/redPackets';
import { draw } from '../dice';
import type { Player } from '../Player';

/** What a packet holds. */
export interface Contents {
  readonly kind: Kind;
  readonly total: number;
  readonly shares: number;
}

/** Seconds that the lords take to empty a packet. */
const RUSH = 45;

/** Money that a lord throws among all others: whoever is quick gets a share, and luck decides how large it is. */
export class RedPacket {
  /** Who has got what, in the order of their hands. */
  readonly grabs = new Map<Player, number>();
  /** Whether all have been told that it has been thrown, and that it is empty. */
  readonly told = { thrown: false, emptied: false };
  private readonly _shares: number[];
  /** Who comes when, by the server's clock. */
  private readonly _crowd: { lord: Player; at: number }[];

  constructor(
    readonly thrower: Player,
    readonly startTime: number,
    readonly contents: Contents,
    lords: readonly Player[],
  ) {
    const { total, shares } = contents;
    this._shares = split(total, shares);
    const others = lords.filter((lord) => lord !== thrower);
    this._crowd = draw(others, shares)
      .map((lord) => ({ lord, at: startTime + 1 + RUSH * Math.random() ** 0.7 }))
      .sort((one, other) => one.at - other.at);
  }

  get isEmpty(): boolean {
    return this.grabs.size >= this._shares.length;
  }

  isOpen(time: number): boolean {
    return this.startTime <= time && time <= this.startTime + RED_BAG_GET_TIME;
  }

  /** Lets the lords grab who have come by now. */
  pass(time: number): void {
    while (!this.isEmpty && this._crowd.length > 0 && this._crowd[0].at <= time) {
      const [{ lord }] = this._crowd.splice(0, 1);
      this.grab(lord);
    }
  }

  /** The next share, or the one that somebody has already; nothing when all are gone. */
  grab(player: Player): number | undefined {
    if (!this.grabs.has(player) && !this.isEmpty) {
      this.grabs.set(player, this._shares[this.grabs.size]);
    }
    return this.grabs.get(player);
  }

  /** Who has got most, and how much. */
  get luckiest(): [lucky: Player, value: number] {
    return [...this.grabs].reduce((best, grab) => (grab[1] > best[1] ? grab : best));
  }
}

/** Each hand takes up to twice the average of what is left, and at least one piece. */
function split(total: number, shares: number): number[] {
  let left = total;
  return Array.from({ length: shares }, (_, index) => {
    const others = shares - index - 1;
    const most = Math.min(left - others, Math.floor((2 * left) / (others + 1)));
    const share = others === 0 ? left : 1 + Math.floor(Math.random() * (most - 1));
    left -= share;
    return share;
  });
}
