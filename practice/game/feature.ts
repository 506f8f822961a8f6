import type { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import type { RewardRow } from '@/static_data/RewardRow';
import type { Battlefield } from '../battle/Battlefield';
import type { PracticeLink } from '../link/PracticeLink';
import type { Player } from './Player';
import type { Seat } from './Seat';

/** What a player has paid for with money. */
export interface Purchase {
  /** What his money is worth in gold. */
  readonly gold: number;
  /** The gift or pass that he has got in place of the gold. */
  readonly gift?: string;
}

/** What a feature has to do with its player. */
export interface Service {
  /** Answers a request. */
  on: PracticeLink['on'];
  send: PracticeLink['send'];
  /** Sends what the client needs at login without asking for it. */
  atLogin(push: () => void): void;
  /** Takes all of the costs and says so or, when the player lacks one of them, takes nothing. */
  pay(...costs: RewardRow[]): boolean;
  gain(...rewards: RewardRow[]): void;
  /** Takes over what the player gains of a kind that is more than a count. */
  onGain(kind: Kind, taker: (thing: number, count: number) => void): void;
  onPurchase(take: (purchase: Purchase) => void): void;
  /** The roles of this server, to look at or to send something to; this one is among them. */
  everyone(): readonly Seat[];
  /** The lords of this server whom nobody plays. */
  lords(): readonly Player[];
  /** Where the player's armies fight. */
  readonly battlefield: Battlefield;
}

/**
 * Plays one feature of the game for one role, from its making to the end of the server: links come and
 * go meanwhile. Each file named `NAME.feature.ts` exports one and is found by itself.
 */
export type Feature = (player: Player, service: Service) => void;

/** Gives a feature its types. */
export const feature = (play: Feature): Feature => play;
