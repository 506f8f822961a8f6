import { BattleActionType as Action } from '@/core/enum/BattleEnum';
import type { BattleAction, BattleRound } from '@/utils/BattleReport';
import type { Buff } from './buffs';
import type { Troop } from './Troop';

/** What happens to troops of one side. */
type Changes = readonly (readonly [Troop, number])[];

/** Writes down a battle in the words of its report. */
export class Chronicle {
  readonly rounds: BattleRound[] = [];

  beginRound(): void {
    this.rounds.push({ objects: [] });
  }

  /** What is told from here on belongs together. */
  beginAction(): void {
    this.rounds.at(-1)?.objects.push([]);
  }

  tellAttack({ side, pos }: Troop, skillId: number, effect: number): void {
    this._tell({ side, action: Action.ACTION_TYPE_ATK, targets: [{ pos, skillId, effect }] });
  }

  /** Below 0 they are gains. */
  tellLosses(losses: Changes): void {
    if (losses.length === 0) return;
    const targets = losses.map(([{ pos }, hurt]) => ({ pos, hurt }));
    this._tell({ side: losses[0][0].side, action: Action.ACTION_TYPE_HURT, targets });
  }

  tellMorale(changes: Changes): void {
    if (changes.length === 0) return;
    const targets = changes.map(([{ pos }, change]) => ({ pos, change }));
    this._tell({ side: changes[0][0].side, action: Action.ACTION_TYPE_MORALE, targets });
  }

  tellRevival({ side, pos, soldiers }: Troop): void {
    this._tell({ side, action: Action.ACTION_TYPE_RELIVE, targets: [{ pos, soldiers }] });
  }

  /** Tells how often a buff lies on troops of one side now. */
  tellBuff(type: Buff, troops: readonly Troop[]): void {
    const timesOf = ({ buffs }: Troop) => buffs.get(type)?.times ?? 0;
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
