import type { Arms } from '@/rules/dispatch';

/** General to choose from, with the kinds of his soldiers. */
export interface Candidate {
  readonly arms: Arms;
}

/**
 * Who shall go so that all arms are there: whoever brings two of them at once goes first. For arms that nobody is left to
 * bring there is an empty place.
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
