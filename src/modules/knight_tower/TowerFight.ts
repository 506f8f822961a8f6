import { KeepAlive } from '@/cache/connection/KeepAlive';
import { clock } from '@/engine';
import type { KnightMoveInfo } from '@/network/protocol/ProtocolKnightTower';

/** The seconds of the longest ride; a longer one is none. */
const LONGEST_RIDE = 10_000;

type Named = Pick<KnightMoveInfo, 'name' | 'server_id'>;

/** Who has struck the boss, and what it has cost him in all. */
export interface Striker extends Named {
  loss: number;
}

/**
 * A running fight as the server tells it: who rides over which bridge, whether the player's own strike is under way,
 * and what the boss has lost through whom. Bridges are counted from 1; a knight on none rests.
 */
export class TowerFight {
  /** Knights in the order of the server's first messages about them. */
  readonly knights: KnightMoveInfo[] = [];
  readonly strikers: Striker[] = [];

  private _lost = 0;
  /** Time until which each bridge is in use, in server milliseconds. */
  private readonly _riddenUntil = new Map<number, number>();
  private _strikeUntil = 0;

  // Rides

  takeMoves(moves: readonly KnightMoveInfo[]): void {
    for (const move of moves) {
      if (move.channel === 0 || move.time > LONGEST_RIDE) {
        move.time = 0;
        move.channel = 0;
      }
      const knight = this.knights.find((one) => isSame(one, move));
      if (knight) {
        knight.channel = move.channel;
        knight.time = move.time;
      } else {
        this.knights.push(move);
      }
    }
  }

  /** The knight is seen riding from now on. */
  setOut({ channel, time }: KnightMoveInfo): void {
    this._riddenUntil.set(channel, serverSeconds() + time);
  }

  isRidden(channel: number): boolean {
    return serverSeconds() < (this._riddenUntil.get(channel) ?? 0);
  }

  /** Clears the rides after a lost link, as the server sends them again. */
  forgetRides(): void {
    this.endStrike();
    for (const knight of this.knights) {
      knight.channel = 0;
    }
  }

  // The player's own strike

  /** Whether he has to wait for its end. A server that says nothing until then has lost it. */
  get isStrikeUnderWay(): boolean {
    return clock.now < this._strikeUntil;
  }

  awaitStrike(seconds: number): void {
    this._strikeUntil = clock.now + seconds * 1000;
  }

  endStrike(): void {
    this._strikeUntil = 0;
  }

  // The boss

  /** Takes all that the boss has lost so far; gives what the last strike has cost him. */
  takeStrike({ name, server_id }: Named, lost: number): number {
    const loss = Math.max(0, lost - this._lost);
    this._lost += loss;
    const striker = this.strikers.find((one) => isSame(one, { name, server_id }));
    if (striker) {
      striker.loss += loss;
    } else {
      this.strikers.push({ name, server_id, loss });
    }
    return loss;
  }

  /** Resumes a fight in which the boss has losses that belong to no known knight. */
  resume(lost: number): void {
    this._lost = lost;
  }
}

/** A knight is known by his name on his server. */
export const isSame = (one: Named, other: Named): boolean =>
  one.name === other.name && one.server_id === other.server_id;

const serverSeconds = () => Math.round(KeepAlive.instance.serverUTCTime);
