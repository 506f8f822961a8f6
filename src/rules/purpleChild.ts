import { CHILD_PURPLE_TRAIN_TYPE as Kind } from '@/core/enum/ChildEnum';
import { DAMAGE_TYPE as Skill } from '@/core/enum/TypeEnum';

/** Drills that cost no more than their materials, and the gold on top for each further one. */
export const MAX_FREE_TIMES = 30;
export const FORCE_GUIDE_COST = 20;

export const FREE_DIGS_A_DAY = 3;
/** The gold for each further dig. */
export const EACH_DIG_COST = 200;
/** Number of digs after which a great find is certain. */
export const DIGS_TO_GREAT_FIND = 240;

/** Seconds until a child can change its weapon again. */
export const WEAPON_REST = 72 * 3600;
/** Seconds that a piece of the waiting time has, and the gold for each started one. */
const REDUCE_CD_BASE_TIME = 3600;
const REDUCE_CD_BASE_COST = 10;

/** Price and gains of a drill, by the quality of the general who leads it. */
const DRILLS: Partial<Record<number, Drill>> = {
  2: { snowLotus: 1, ganoderma: 1, polygonum: 0, gold: 10, attribute: 2, growth: 0.02 },
  3: { snowLotus: 2, ganoderma: 1, polygonum: 1, gold: 15, attribute: 3, growth: 0.03 },
  4: { snowLotus: 2, ganoderma: 2, polygonum: 1, gold: 20, attribute: 4, growth: 0.04 },
  5: { snowLotus: 3, ganoderma: 2, polygonum: 2, gold: 30, attribute: 5, growth: 0.05 },
  6: { snowLotus: 4, ganoderma: 3, polygonum: 2, gold: 40, attribute: 6, growth: 0.06 },
  7: { snowLotus: 5, ganoderma: 4, polygonum: 3, gold: 50, attribute: 8, growth: 0.08 },
};
const [WORST, BEST] = [2, 7];

export interface Drill {
  readonly snowLotus: number;
  readonly ganoderma: number;
  readonly polygonum: number;
  readonly gold: number;
  readonly attribute: number;
  readonly growth: number;
}

/** The most that the line adds to what a child has come with. */
export const PURPLE_ATTRIBUTE = 160;
export const PURPLE_GROWTH = 1;
export const PURPLE_SOLDIERS = 1000;
export const SOLDIERS_OF_DRILL = 10;

/** The skills that a drill takes in the general who leads it. Those that assist suit every drill. */
const SKILLS: Partial<Record<number, Skill>> = {
  [Kind.LEADER]: Skill.PHYSICS,
  [Kind.STRENGTH]: Skill.FIGHT_METHOD,
  [Kind.INTELLECT]: Skill.STRATEGY,
};
export const suitsDrill = (kind: number, skill: number): boolean =>
  skill === Skill.ASSIST || skill === (SKILLS[kind] ?? Skill.ASSIST);

export const drillWith = (quality: number): Drill =>
  DRILLS[Math.min(Math.max(quality, WORST), BEST)]!;

/** Price in gold for changing a weapon at once, by the remaining seconds. */
export const priceOfRest = (seconds: number): number =>
  Math.ceil(seconds / REDUCE_CD_BASE_TIME) * REDUCE_CD_BASE_COST;
