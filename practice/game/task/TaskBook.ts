/*
 * Measures how far a player is with a task. Feats are read from the player's present state, all
 * other goals from the lasting record of deeds, and both are compared with the task's total.
 */
import { BuildEnum } from '@/core/enum/BuildEnum';
import { highestEver } from '@/rules/rebirth';
import type { Deed, Feat, TaskGoal } from '@/static_data/TaskGoal';
import type { Player } from '../Player';

/**
 * The 0 covers an empty list, for which Math.max would give -Infinity.
 */
const best = (values: readonly number[]) => Math.max(0, ...values);

const feats: Readonly<Record<Feat, (player: Player, goal: TaskGoal) => number>> = {
  city: ({ level }) => level,
  // A building without an entry of its own counts with the lord's level.
  building: ({ buildings, level }, { of = BuildEnum.MAIN_CITY }) => buildings.get(of) ?? level,
  enemy: ({ beaten }, { of = 0, at = 0 }) => Number(beaten.get(at)?.has(of) ?? false),
  lord: ({ lord }) => lord.level,
  generals: ({ generals }) => generals.length,
  general: ({ generals }) =>
    best(generals.map(({ level, reincarnation_times: rebirths }) => highestEver(level, rebirths))),
  gear: ({ items }) => best(items.map(({ level }) => level)),
  corps: ({ info }) => Number(info.corps_id > 0),
};

const isFeat = (goal: Deed | Feat): goal is Feat => goal in feats;

/**
 * Progress of a player's tasks. A reached goal stays reached, even if the player loses it later.
 */
export class TaskBook {
  private readonly _done = new Set<number>();

  constructor(private readonly _player: Player) {}

  progressOf(task: TaskGoal & { ident: number }): number {
    const { goal, total, ident } = task;
    if (this._done.has(ident)) return total;
    const reached = isFeat(goal) ? feats[goal](this._player, task) : this._player.deeds.ever(goal);
    // Noted before capping: 14 of 10 is returned as 10, and stays 10 if the value later falls to
    // 8.
    if (reached >= total) this._done.add(ident);
    return Math.min(reached, total);
  }

  isDone(task: TaskGoal & { ident: number }): boolean {
    return this.progressOf(task) >= task.total;
  }
}
