/*
 * Draws where a player's search ends and whom he meets there. A search picks a place other than
 * the present one, weights the rows that may appear there, and draws the ladies first and then the
 * rest. Nothing is stored here; the caller gets the place and the ids.
 */
import { CommonConfig } from '@/core/config/CommonConfig';
import { CONFIDANT_NPC_TYPE, CONFIDANT_WOMEN_TYPE } from '@/core/enum/ConfidantEnum';
import { type WomanRow, WomenJson } from '@/static_data/WomenJson';
import { rowsOf } from '../../tables';
import { drawByWeight, roll } from '../dice';
import { table } from '../table';

const { OLD_MAN, BIG_RICH } = CONFIDANT_WOMEN_TYPE;
const places = Object.keys(rowsOf('Types', 'ConfidantScene.0.Type')).map(Number);
const rows = Object.values(table(WomenJson).json).filter(({ ident }) => ident !== OLD_MAN);

/** Number of people at a place, and of ladies among them. */
const PEOPLE = { least: 4, most: 6 };
const BEAUTIES = { least: 2, most: 3 };
/** Weights of the ranks in a free and in a paid search. */
const BY_CHANCE = [10, 6, 3, 1];
/**
 * Indexed by iconType: index 3 weighs 1 of 20 in a free search, but 2 of 18 here.
 */
const FOR_GOLD = [4, 6, 6, 2];

const between = ({ least, most }: typeof PEOPLE): number => least + roll(most - least + 1);

/** Draws another place with its people. */
export function search(from: number, level: number, isPaid: boolean) {
  const others = places.filter((place) => place !== from);
  const place = others[roll(others.length)];
  const weights = isPaid ? FOR_GOLD : BY_CHANCE;
  const choices = rows
    .filter(({ ident }) => ident !== BIG_RICH || level >= CommonConfig.JUFU_OPEN_LV)
    .filter(({ scene }) => !scene || scene === place)
    .map((row) => ({ ...row, weight: weights[row.iconType] }));
  const beauties = choose(choices, CONFIDANT_NPC_TYPE.BEAUTY, between(BEAUTIES));
  // Ladies count towards the total: with 5 people and 2 ladies drawn, up to 3 others follow.
  const count = between(PEOPLE) - beauties.length;
  const people = [...beauties, ...choose(choices, CONFIDANT_NPC_TYPE.PEOPLE, count)];
  return { place, people: people.sort(() => Math.random() - 0.5) };
}

/** Draws different people of a kind. */
function choose(
  choices: readonly (WomanRow & { weight: number })[],
  kind: CONFIDANT_NPC_TYPE,
  count: number,
): number[] {
  let left = choices.filter(({ type }) => type === kind);
  // The cap keeps drawByWeight from facing an empty list when fewer rows fit than were asked for.
  return Array.from({ length: Math.min(count, left.length) }, () => {
    const [{ ident }] = drawByWeight(left);
    left = left.filter((row) => row.ident !== ident);
    return ident;
  });
}
