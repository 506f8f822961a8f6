import type { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import type { RewardRow } from '@/static_data/RewardRow';
import type { Battlefield } from '../battle/Battlefield';
import type { PracticeLink } from '../link/PracticeLink';
import type { Player } from './Player';
import type { Seat } from './Seat';

/** Payment of a player with money. */
export interface Purchase {
  /** Value of the payment in gold. */
  readonly gold: number;
  /** Gift or pass bought in place of gold. */
  readonly gift?: string;
}

/** Functions that a feature uses for its player. */
export interface Service {
  /** Handles a request. */
  on: PracticeLink['on'];
  send: PracticeLink['send'];
  /** Adds a function that sends data at login without a request. */
  atLogin(push: () => void): void;
  /** Takes all costs, or nothing if one of them cannot be paid; returns whether it was paid. */
  pay(...costs: RewardRow[]): boolean;
  gain(...rewards: RewardRow[]): void;
  /** Sets the handler for gains of a kind that is more than a count. */
  onGain(kind: Kind, taker: (thing: number, count: number) => void): void;
  onPurchase(take: (purchase: Purchase) => void): void;
  /** Roles of this server including this one, for looking at them or sending something. */
  everyone(): readonly Seat[];
  /** Simulated lords of this server. */
  lords(): readonly Player[];
  /** Runs the fights of the player's armies. */
  readonly battlefield: Battlefield;
}

/**
 * Feature of the game for one role, from its creation to the end of the server; links may come and
 * go. Each file named `NAME.feature.ts` exports one and is loaded automatically.
 */
export type Feature = (player: Player, service: Service) => void;

/** Gives a function the type of a feature. */
export const feature = (play: Feature): Feature => play;
