/*
 * Ids have 64 bits, numbers are exact only up to 2^53. For an id beyond that stands a number close to it, which
 * is the same as long as the game runs and stands for no other id. Messages bring and take the id itself; texts
 * that leave the client need `exactId`, those that come in `idFromText`.
 */

const ids = new Map<number, bigint>();
const numbers = new Map<bigint, number>();

/** The number that stands for an id. */
export function numberFor(id: bigint): number {
  const known = numbers.get(id);
  if (known !== undefined) {
    return known;
  }
  let number = Number(id);
  if (Number.isSafeInteger(number)) {
    return number;
  }
  while (ids.has(number)) {
    number *= 1 + Number.EPSILON;
  }
  ids.set(number, id);
  numbers.set(id, number);
  return number;
}

/** The id that a number stands for: mostly the number itself. */
export const exactId = (number: number): bigint | number => ids.get(number) ?? number;

/** The id in a text that others may have written, or not a number. */
export const idFromText = (text = ''): number =>
  /^-?\d{1,20}$/.test(text) ? numberFor(BigInt(text)) : Number.NaN;
