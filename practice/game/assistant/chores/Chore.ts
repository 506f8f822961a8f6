import type { CHORE_REFUSAL } from '@/core/enum/AssistantEnum';
import type { RequestId } from '@/network/protocol/Protocol';
import type { Deputy } from '../../Deputy';
import type { Player } from '../../Player';

export type Choices = Readonly<Record<string, unknown>>;

/** What the assistant goes to work with. */
export interface Errand {
  readonly player: Player;
  /** The lords of the server whom nobody plays. */
  readonly lords: () => readonly Player[];
  /** Has a feature do something in the player's name. */
  readonly ask: Deputy['ask'];
  /** Asks a feature how things stand. */
  readonly look: Deputy['look'];
  /** What the player has chosen for the chore, by names such as `s0` ... */
  readonly choices: Choices;
  /** ... and as a number: 0 where he has chosen nothing. */
  readonly choice: (name: string) => number;
}

/** A chore that the assistant does for a player, by the requests that he would send himself. */
export interface Chore {
  /** The request that does it. Without a feature for it the chore is not open yet. */
  readonly by: RequestId;
  /** How often it can be done now ... */
  readonly left: (errand: Errand) => number | undefined;
  /** ... and why not at all; usually it is done for today. */
  readonly over?: CHORE_REFUSAL;
  /** Does it once and says whether it went. */
  readonly once: (errand: Errand) => boolean;
  /** What was missing when it did not even go once; usually goods. */
  readonly lack?: CHORE_REFUSAL;
}

/** By their `ASSISTANT_TYPE`. */
export type Chores = Readonly<Partial<Record<number, Chore>>>;
