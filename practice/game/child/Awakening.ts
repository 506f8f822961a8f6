import { CHILD_AWAKE_EFFECT_VALUE as Rank } from '@/core/enum/ChildEnum';
import type { AwakeRow } from '@/static_data/AwakeData';
import type { EventHitRow } from '@/static_data/EventHitJson';
import { rowsOf } from '../../tables';
import { draw, drawByWeight } from '../dice';

const events = rowsOf<AwakeRow>('Awake', 'Awake');
const hits = Object.values(rowsOf<EventHitRow>('EventHit', 'EventHit'));

/** Number of normal events in an offer, and the probability of each rank in per cent. */
const OFFERED = 3;
const RANKS = [
  { rank: Rank.ONE, weight: 55 },
  { rank: Rank.TWO, weight: 33 },
  { rank: Rank.THREE, weight: 12 },
];
const CHANCE_OF_SPECIAL = 0.12;
const CHANCE_OF_SKILL = 0.1;
const SPECIAL = -1;

/** Awakening of a child: its offer of events, and the chain of those it has taken. */
export class Awakening {
  progress = 0;
  /** Rows of the awakening table. */
  offer: number[] = [];
  /** Fourth event of the offer: a skill id, a special event below 0, or 0 for none. */
  fourth = 0;
  chain: number[] = [];
  readonly skills: number[] = [];

  /** @param skills Skills that may appear in the offer. */
  renew(skills: readonly number[]): void {
    this.offer = [];
    while (this.offer.length < OFFERED) {
      const [{ rank }] = drawByWeight(RANKS);
      const choice = Object.values(events).filter(
        ({ ident, effectValue }) => effectValue === rank && !this.offer.includes(ident),
      );
      this.offer.push(...draw(choice, 1).map(({ ident }) => ident));
    }
    const chance = Math.random();
    const isSkill = chance < CHANCE_OF_SPECIAL + CHANCE_OF_SKILL;
    this.fourth = chance < CHANCE_OF_SPECIAL ? SPECIAL : isSkill ? (draw(skills, 1)[0] ?? 0) : 0;
  }

  /**
   * Adds an event to the chain, or starts a new chain if it does not fit. Returns the completed
   * row, which earns a reward.
   */
  join(event: number): EventHitRow | undefined {
    const chain = [...this.chain, event];
    this.chain = canGoOn(chain) || isWhole(chain) ? chain : [event];
    const hit = hits.find((row) => isRow(row, this.chain));
    if (!canGoOn(this.chain)) this.chain = [];
    return hit;
  }
}

const kindOf = (event: number): number => events[event]?.effectType ?? 0;

const placesOf = ({ event1, event2, event3, event4, event5 }: EventHitRow): number[] =>
  [event1, event2, event3, event4, event5].filter((event) => event > 0);

const begins = (row: EventHitRow, chain: readonly number[]): boolean =>
  chain.every((event, place) => kindOf(event) === kindOf(placesOf(row)[place] ?? 0));

const isRow = (row: EventHitRow, chain: readonly number[]): boolean =>
  placesOf(row).length === chain.length && begins(row, chain);

const isWhole = (chain: readonly number[]): boolean => hits.some((row) => isRow(row, chain));

const canGoOn = (chain: readonly number[]): boolean =>
  hits.some((row) => placesOf(row).length > chain.length && begins(row, chain));
