import { HUNTING_GAME_TYPE as Kind } from '@/core/enum/HuntingEnum';
import { draw, roll } from '../dice';

/** Number of animals in a hunt, by their ids. */
type Herd = Readonly<Record<number, number>>;

const EDGE_OF_THE_WOODS: Herd = { 1: 4, 2: 3, 3: 4, 4: 2, 5: 2 };
const MOUNTAINS: Herd = { 3: 1, 4: 1, 5: 1, 6: 2, 7: 1, 8: 1 };
/** Ids of the rare animals, one of which comes last; in the easiest hunt only sometimes. */
const RARE = [6, 7, 8];
const CHANCE_OF_RARE = 0.25;

/** Multiplier of the merit in each kind of hunt. */
export const RATES: Readonly<Record<Kind, number>> = {
  [Kind.NOR]: 1,
  [Kind.ONE]: 1,
  [Kind.TWO]: 2,
  [Kind.THREE]: 3,
};

/** Ids of the animals of a hunt, in their order of appearance. */
export function driveHerd(kind: Kind): number[] {
  const isNear = kind === Kind.NOR;
  const herd = Object.entries(isNear ? EDGE_OF_THE_WOODS : MOUNTAINS);
  const animals = herd.flatMap(([ident, count]) => Array<number>(count).fill(Number(ident)));
  const hasRare = !isNear || Math.random() < CHANCE_OF_RARE;
  return [...draw(animals, animals.length), ...(hasRare ? [RARE[roll(RARE.length)]] : [])];
}
