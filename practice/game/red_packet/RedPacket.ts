import type { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { RED_BAG_GET_TIME } from '@/rules/redPackets';
import { draw } from '../dice';
import type { Player } from '../Player';

/** Contents of a packet. */
export interface Contents {
  readonly kind: Kind;
  readonly total: number;
  readonly shares: number;
}

/** Seconds until simulated lords have emptied a packet. */
const EMPTYING_TIME = 45;

/** Packet of money, of which the fastest lords get random shares. */
export class RedPacket {
  /** Shares by player, in the order of their taking. */
  readonly grabs = new Map<Player, number>();
  /** Whether the start and the end have been announced. */
  readonly told = { thrown: false, emptied: false };
  private readonly _shares: number[];
  /** Simulated lords with the time of their taking, in server seconds. */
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
      .map((lord) => ({ lord, at: startTime + 1 + EMPTYING_TIME * Math.random() ** 0.7 }))
      .sort((one, other) => one.at - other.at);
  }

  get isEmpty(): boolean {
    return this.grabs.size >= this._shares.length;
  }

  isOpen(time: number): boolean {
    return this.startTime <= time && time <= this.startTime + RED_BAG_GET_TIME;
  }

  /** Lets simulated lords take their shares up to a time. */
  pass(time: number): void {
    while (!this.isEmpty && this._crowd.length > 0 && this._crowd[0].at <= time) {
      const [{ lord }] = this._crowd.splice(0, 1);
      this.grab(lord);
    }
  }

  /** Share of a player, a new one if he has none; undefined when the packet is empty. */
  grab(player: Player): number | undefined {
    if (!this.grabs.has(player) && !this.isEmpty) {
      this.grabs.set(player, this._shares[this.grabs.size]);
    }
    return this.grabs.get(player);
  }

  /** Player with the largest share, and its amount. */
  get luckiest(): [lucky: Player, value: number] {
    return [...this.grabs].reduce((best, grab) => (grab[1] > best[1] ? grab : best));
  }
}

/** Random shares: each is at least 1, and at most twice the average of the rest. */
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
