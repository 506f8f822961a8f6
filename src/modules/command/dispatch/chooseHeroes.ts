import type { Arms } from '@/rules/dispatch';

/** General to choose from, with the kinds of his soldiers. */
export interface Candidate {
  readonly arms: Arms;
}

/**
 * Selects generals who cover all required arms; those with two of them come first. An arm that
 * nobody covers gets an empty place.
 */
export function chooseHeroes<Hero extends Candidate>(
  needs: readonly number[],
  heroes: readonly Hero[],
): (Hero | null)[] {
  const [need, ...later] = needs;
  if (need === undefined) {
    return [];
  }
  const brings = (arm: number) => (hero: Hero) => hero.arms.includes(arm);
  const able = heroes.filter(brings(need));
  const second = later.find((other) => other !== need && able.some(brings(other)));
  const chosen = able.find((hero) => second === undefined || brings(second)(hero)) ?? null;
  const place = second === undefined ? -1 : later.indexOf(second);
  return [
    chosen,
    ...chooseHeroes(
      later.filter((_, index) => index !== place),
      heroes.filter((hero) => hero !== chosen),
    ),
  ];
}
