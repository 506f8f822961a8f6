import { CompetitionResult } from '@/core/enum/CompetitionEnum';
import type { Contestant } from './Contestant';
import type { Match } from './Match';

/** A player's cheers for a contestant in one stage. */
export class Cheer {
  /** Bit n is set after a cheer in round n. */
  bits = 0;

  constructor(
    readonly match: Match,
    readonly favourite: Contestant,
  ) {}

  get result(): CompetitionResult {
    const { winner } = this.match;
    if (!winner) return CompetitionResult.NONE;
    return winner === this.favourite ? CompetitionResult.WON : CompetitionResult.LOST;
  }
}
