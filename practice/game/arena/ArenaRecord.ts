/*
 * Keeps one player's best arena results in memory and derives the state of each achievement from
 * them. Ranks and fights are noted first; listing and taking then compare the same best values
 * with the rows of the table. A row whose reward was taken is remembered, so that it pays once.
 */
import {
  AchievementStatus,
  ArenaAchievementEnum,
  ArenaChallengeResult,
} from '@/core/enum/ArenaEnum';
import type { ProtocolAthleticsAchievementInfo } from '@/network/protocol/ProtocolAthletics';
import {
  ArenaAchievementJson,
  type ArenaAchievementRow,
  isAchieved,
} from '@/static_data/ArenaAchievementJson';
import type { Player } from '../Player';
import { table } from '../table';
import type { RankedFight } from './ArenaLadder';

const achievements = table(ArenaAchievementJson);
const { FIGHTS, RANK, DUELS, STREAK } = ArenaAchievementEnum;

/** A player's counts in the arena, and the achievements that they reach. */
export class ArenaRecord {
  private readonly _best = { [FIGHTS]: 0, [RANK]: 0, [DUELS]: 0, [STREAK]: 0 };
  private _streak = 0;
  private readonly _rewarded = new Set<ArenaAchievementRow>();

  get fights(): number {
    return this._best[FIGHTS];
  }

  /** Best rank so far; 0 before the first. */
  get bestRank(): number {
    return this._best[RANK];
  }

  noteRank(rank: number): void {
    // The 0 that stands for no rank must not win the minimum: a first rank of 40 gives min(40,
    // 40), a later 35 gives 35, and 38 after that leaves 35.
    this._best[RANK] = Math.min(rank, this.bestRank || rank);
  }

  noteFight(player: Player, { attacker, isWon, duel }: RankedFight): void {
    // isWon speaks for the attacker, so a defender has won when it is false. Defences count for
    // the streak, but only the player's own attacks count as fights and duels.
    const hasWon = isWon === (player === attacker);
    this._streak = hasWon ? this._streak + 1 : 0;
    this._best[STREAK] = Math.max(this._best[STREAK], this._streak);
    if (player !== attacker) return;
    this._best[FIGHTS]++;
    if (duel === ArenaChallengeResult.GENERAL_WIN) this._best[DUELS]++;
  }

  list(): ProtocolAthleticsAchievementInfo[] {
    return Object.values(achievements.json).map((row) => {
      const { type, achId: ach_id, score } = row;
      return { type, ach_id, value: this._best[type], score, state: this._stateOf(row) };
    });
  }

  /** Takes the reward of an achievement, and returns its row if it was available. */
  take(type: number, achId: number): ArenaAchievementRow | undefined {
    const row = achievements.find(type, achId);
    if (!row || this._stateOf(row) !== AchievementStatus.FINISHED) return undefined;
    this._rewarded.add(row);
    return row;
  }

  private _stateOf(row: ArenaAchievementRow): AchievementStatus {
    // This check comes first, since a rewarded row still meets its condition and could otherwise
    // be taken again.
    if (this._rewarded.has(row)) return AchievementStatus.REWARDED;
    return isAchieved(row, this._best[row.type])
      ? AchievementStatus.FINISHED
      : AchievementStatus.RUNNING;
  }
}
