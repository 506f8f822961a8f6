import type { CHORE_REFUSAL } from '@/core/enum/AssistantEnum';
import type { RequestId } from '@/network/protocol/Protocol';
import type { Deputy } from '../../Deputy';
import type { Player } from '../../Player';

export type Choices = Readonly<Record<string, unknown>>;

/** Context of a chore. */
export interface Errand {
  readonly player: Player;
  /** Simulated lords of the server. */
  readonly lords: () => readonly Player[];
  /** Sends a request on the player's behalf. */
  readonly ask: Deputy['ask'];
  /** Requests information without showing it to the player. */
  readonly look: Deputy['look'];
  /** Settings of the chore, by names such as `s0`. */
  readonly choices: Choices;
  /** Setting as a number; 0 if it is missing. */
  readonly choice: (name: string) => number;
}

/** Chore that the assistant does with the player's own requests. */
export interface Chore {
  /** Request that does the chore; without a feature for it the chore is unavailable. */
  readonly by: RequestId;
  /** Number of times that the chore can be done now; undefined while the player has nothing for it. */
  readonly left: (errand: Errand) => number | undefined;
  /** Reason if that is 0; by default the chore is finished for today. */
  readonly over?: CHORE_REFUSAL;
  /** Does the chore once, and returns whether it has succeeded. */
  readonly once: (errand: Errand) => boolean;
  /** Reason if even the first try fails; by default missing goods. */
  readonly lack?: CHORE_REFUSAL;
}

/** Chores by `ASSISTANT_TYPE`. */
export type Chores = Readonly<Partial<Record<number, Chore>>>;
