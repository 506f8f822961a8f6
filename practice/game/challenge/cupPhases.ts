import { ChallengeTopTypeEnum as Stage } from '@/core/enum/ChallengeEnum';

const HOUR = 3600;

export interface Phase {
  readonly stage: Stage;
  /** By the clock of the tables. */
  readonly seconds: number;
  /** Whether seats can still be won. */
  readonly isOpen?: boolean;
}

/** How a cup goes by; at the end of most phases those who are left fight in pairs. */
export const PHASES: readonly Phase[] = [
  { stage: Stage.TOP_64, seconds: 3 * HOUR, isOpen: true },
  { stage: Stage.TOP_64, seconds: 0.5 * HOUR },
  { stage: Stage.TOP_32, seconds: 0.5 * HOUR },
  { stage: Stage.TOP_16, seconds: 0.5 * HOUR },
  { stage: Stage.TOP_8, seconds: 2 * HOUR },
  { stage: Stage.TOP_4, seconds: HOUR },
  { stage: Stage.TOP_2, seconds: HOUR },
  { stage: Stage.TOP_1, seconds: 0.5 * HOUR },
  { stage: Stage.NONE, seconds: HOUR },
];

/** Bets close before the fights begin. */
export const BETS_CLOSE = 0.25 * HOUR;
/** Between two attempts to win a seat. */
export const DARE_REST = 0.25 * HOUR;
