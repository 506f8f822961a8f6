import { CompetitionStatus } from '@/core/enum/CompetitionEnum';
import type { Army } from '../../battle/Army';
import { arenaShareOf, armyInArena, powerInArena } from '../arena/arenaFights';
import type { Player } from '../Player';

/** Participant of a competition. */
export class Contestant {
  wins = 0;
  losses = 0;
  /** Stage in which he lost; null while he is in. */
  outIn: CompetitionStatus | null = null;

  constructor(
    readonly player: Player,
    readonly serverId: string,
    /** Army of a player; null for a simulated lord, who uses his present one. */
    readonly lineUp: (() => Army) | null = null,
  ) {}

  get army(): Army {
    return this.lineUp?.() ?? armyInArena(this._contender);
  }

  get power(): number {
    return powerInArena(this._contender);
  }

  /** Stage that he has reached, which is one further while he is in. */
  reached(status: CompetitionStatus): CompetitionStatus {
    return this.outIn ?? Math.max(CompetitionStatus.Close, status - 1);
  }

  is(id: number, serverId: string): boolean {
    return this.player.id === id && this.serverId === serverId;
  }

  private get _contender() {
    const { player, lineUp } = this;
    return { player, generalId: 0, arenaShare: lineUp ? 0 : arenaShareOf(player) };
  }
}
