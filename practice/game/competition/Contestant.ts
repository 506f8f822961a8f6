import { CompetitionStatus } from '@/core/enum/CompetitionEnum';
import type { Army } from '../../battle/Army';
import { armyInArena, powerInArena, seasoningOf } from '../arena/arenaFights';
import type { Player } from '../Player';

/** Somebody who takes part in a competition. */
export class Contestant {
  wins = 0;
  losses = 0;
  /** The stage in which he has gone out. */
  outIn: CompetitionStatus | null = null;

  constructor(
    readonly player: Player,
    readonly serverId: string,
    /** The army that a player has brought; those whom nobody plays come as they are. */
    readonly lineUp: (() => Army) | null = null,
  ) {}

  get army(): Army {
    return this.lineUp?.() ?? armyInArena(this._contender);
  }

  get power(): number {
    return powerInArena(this._contender);
  }

  /** The stage that he has reached: one further than the present one as long as he is in. */
  reached(status: CompetitionStatus): CompetitionStatus {
    return this.outIn ?? Math.max(CompetitionStatus.Close, status - 1);
  }

  is(id: number, serverId: string): boolean {
    return this.player.id === id && this.serverId === serverId;
  }

  private get _contender() {
    const { player, lineUp } = this;
    return { player, generalId: 0, seasoning: lineUp ? 0 : seasoningOf(player) };
  }
}
