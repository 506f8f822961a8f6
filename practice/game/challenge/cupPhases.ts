import { ChallengeTopTypeEnum as Stage } from '@/core/enum/ChallengeEnum';

const HOUR = 3600;

export interface Phase {
  readonly stage: Stage;
  /** Length in seconds of the tables. */
  readonly seconds: number;
  /** Whether seats can be won. */
  readonly isOpen?: boolean;
}

/** Phases of a cup; most of them end with a round of fights. */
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

/** Seconds before the fights at which betting ends. */
export const BETS_CLOSE = 0.25 * HOUR;
/** Seconds between two tries to win a seat. */
export const DARE_REST = 0.25 * HOUR;
