import type { Errand } from '../../../practice/game/assistant/chores/Chore';

/** He asks his server as his assistant does: nothing costs gold unless he says how much. */
export type Lord = Pick<Errand, 'player' | 'lords' | 'ask' | 'look'>;

/** What a lord does at each visit, from a level of his city on. */
export interface Habit {
  readonly from: number;
  readonly keep: (lord: Lord) => void;
}

export type Habits = Readonly<Record<string, Habit>>;

/** Does something again as long as it goes, but not for ever. */
export function repeat(act: () => unknown, most = 50): void {
  for (let times = 0; times < most && act(); times++);
}
