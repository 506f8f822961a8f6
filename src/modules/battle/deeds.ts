import { BattleActionType, BattleSideEnum } from '@/core/enum/BattleEnum';
import type BattleReport from '@/utils/BattleReport';
import type { BattleAction, BattleSide, BattleUnit } from '@/utils/BattleReport';
import { sum } from '@/utils/sum';

/** Achievement of a general in a battle. */
export interface Deed {
  unit: BattleUnit;
  /** Whether he has brought back more own soldiers than he has taken from the enemy. */
  isRescue: boolean;
  soldiers: number;
  /** Share in everything of this kind that his side has done. */
  share: number;
  /** The enemy's generals who lost their last soldiers to him: he has their flags. */
  trophies: readonly string[];
}

/** Deeds of a side's generals, the greatest first. */
export function deedsOf(report: BattleReport, side: BattleSide): Deed[] {
  const tally = new Tally(report, side);
  for (const action of report.rounds.flatMap(({ objects }) => objects)) {
    tally.count(action);
  }
  const { beaten, saved, fallen } = tally;
  const deeds = [...side.battleUnits.values()].map((unit) => {
    const [struck, rescued] = [beaten.get(unit.pos) ?? 0, saved.get(unit.pos) ?? 0];
    const isRescue = rescued > struck;
    const soldiers = isRescue ? rescued : struck;
    return {
      unit,
      isRescue,
      soldiers,
      share: soldiers / sum((isRescue ? saved : beaten).values()),
      trophies: [...fallen].flatMap(([{ name }, victor]) => (victor === unit.pos ? name : [])),
    };
  });
  return deeds
    .filter(({ soldiers }) => soldiers > 0)
    .sort((one, other) => other.soldiers - one.soldiers);
}

/** Counts the soldiers whom the generals of a side have beaten and saved, by their places on the board. */
class Tally {
  readonly beaten = new Map<number, number>();
  readonly saved = new Map<number, number>();
  /** The enemy's units that have nobody left, and who has beaten them. */
  readonly fallen = new Map<BattleUnit, number>();

  private readonly _own: number;
  /** The soldiers of all armies at this moment, by side and place. */
  private readonly _left = new Map<number, Map<number, number>>();
  private readonly _sides: ReadonlyMap<number, BattleSide>;

  constructor({ atker, defenser }: BattleReport, side: BattleSide) {
    this._own = side === atker ? BattleSideEnum.LEFT : BattleSideEnum.RIGHT;
    this._sides = new Map([
      [BattleSideEnum.LEFT, atker],
      [BattleSideEnum.RIGHT, defenser],
    ]);
    for (const [number, { battleUnits }] of this._sides) {
      const soldiers = [...battleUnits].map(([pos, unit]) => [pos, unit.curSoldierNum] as const);
      this._left.set(number, new Map(soldiers));
    }
  }

  /** Counts an action for the general who has struck last in it. */
  count(action: readonly BattleAction[]): void {
    let doer = 0;
    for (const step of action) {
      if (step.action === BattleActionType.ACTION_TYPE_ATK) {
        doer = step.side === this._own ? step.targets[0].pos : 0;
      } else if (step.action === BattleActionType.ACTION_TYPE_HURT) {
        for (const { pos, hurt } of step.targets) {
          this._change(doer, step.side, pos, -hurt);
        }
      } else if (step.action === BattleActionType.ACTION_TYPE_RELIVE) {
        const [{ pos, soldiers }] = step.targets;
        this._change(doer, step.side, pos, soldiers);
      }
    }
  }

  /** No army loses more soldiers than it has, or wins more than it has room for. */
  private _change(doer: number, side: number, pos: number, change: number): void {
    const before = this._left.get(side)?.get(pos) ?? 0;
    const unit = this._sides.get(side)?.battleUnits.get(pos);
    const after = Math.max(0, Math.min(unit?.maxSoldierNum ?? 0, before + change));
    this._left.get(side)?.set(pos, after);
    const isOwn = side === this._own;
    if (unit && !isOwn && before > 0 !== after > 0) {
      this._note(unit, after > 0 ? 0 : doer);
    }
    const soldiers = isOwn ? after - before : before - after;
    const counts = isOwn ? this.saved : this.beaten;
    if (doer > 0 && soldiers > 0) {
      counts.set(doer, (counts.get(doer) ?? 0) + soldiers);
    }
  }

  /** Notes who has beaten a unit; 0 for a unit that has returned. */
  private _note(unit: BattleUnit, victor: number): void {
    if (victor > 0) {
      this.fallen.set(unit, victor);
    } else {
      this.fallen.delete(unit);
    }
  }
}
