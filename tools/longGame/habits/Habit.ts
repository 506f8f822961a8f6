import type { Errand } from '../../../practice/game/assistant/chores/Chore';

/**
 * Player's access to his server, as his assistant has it: gold is spent only up to a given amount.
 */
export type Lord = Pick<Errand, 'player' | 'lords' | 'ask' | 'look'>;

/** Actions of a lord at each visit, from a level of his city on. */
export interface Habit {
  readonly from: number;
  readonly keep: (lord: Lord) => void;
}

export type Habits = Readonly<Record<string, Habit>>;

/** Repeats an action while it succeeds, up to a limit. */
export function repeat(act: () => unknown, most = 50): void {
  for (let times = 0; times < most && act(); times++);
}
