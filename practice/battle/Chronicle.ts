/*
 * Collects the entries of a battle as rounds, groups within a round and steps within a group. New
 * steps go to the last group of the last round, so a round and then a group must be begun first;
 * otherwise they are dropped silently.
 */
import { BattleActionType as Action } from '@/core/enum/BattleEnum';
import type { BattleAction, BattleRound } from '@/utils/BattleReport';
import type { Buff } from './buffs';
import type { Troop } from './Troop';

/** Amounts for troops of one side. */
type Changes = readonly (readonly [Troop, number])[];

/** Builds the report of a battle. */
export class Chronicle {
  readonly rounds: BattleRound[] = [];

  /**
   * From here on `rounds.length` is the number of the current round, starting at 1, by which
   * `Battle` ends buffs and strengthens late attacks.
   */
  beginRound(): void {
    this.rounds.push({ objects: [] });
  }

  /** Starts a group of entries that are shown together. */
  beginAction(): void {
    this.rounds.at(-1)?.objects.push([]);
  }

  tellAttack({ side, pos }: Troop, skillId: number, effect: number): void {
    this._tell({ side, action: Action.ACTION_TYPE_ATK, targets: [{ pos, skillId, effect }] });
  }

  /** Adds losses; negative ones are gains. */
  tellLosses(losses: Changes): void {
    // The side is read from the first entry, which an empty list lacks.
    if (losses.length === 0) return;
    const targets = losses.map(([{ pos }, hurt]) => ({ pos, hurt }));
    this._tell({ side: losses[0][0].side, action: Action.ACTION_TYPE_HURT, targets });
  }

  tellMorale(changes: Changes): void {
    if (changes.length === 0) return;
    const targets = changes.map(([{ pos }, change]) => ({ pos, change }));
    this._tell({ side: changes[0][0].side, action: Action.ACTION_TYPE_MORALE, targets });
  }

  /**
   * Reads the present soldiers, so they must be restored before this call.
   */
  tellRevival({ side, pos, soldiers }: Troop): void {
    this._tell({ side, action: Action.ACTION_TYPE_RELIVE, targets: [{ pos, soldiers }] });
  }

  /** Adds the present number of a buff on troops of one side. */
  tellBuff(type: Buff, troops: readonly Troop[]): void {
    // A removed buff counts as 0 and is reported with state 0, so `Battle` deletes it before
    // telling.
    const timesOf = ({ buffs }: Troop) => buffs.get(type)?.times ?? 0;
    // One entry per distinct number: counts of 1, 3 and 1 give one entry for two places and
    // another with `extra` 3.
    for (const times of new Set(troops.map(timesOf))) {
      const those = troops.filter((troop) => timesOf(troop) === times);
      const [{ side }] = those;
      const poses = those.map(({ pos }) => pos);
      this._tell(
        times > 1
          ? {
              side,
              action: Action.ACTION_TYPE_BUFF2,
              targets: [{ type, state: 1, extra: times, poses }],
            }
          : { side, action: Action.ACTION_TYPE_BUFF, targets: [{ type, state: times, poses }] },
      );
    }
  }

  private _tell(step: BattleAction): void {
    this.rounds.at(-1)?.objects.at(-1)?.push(step);
  }
}
