/** Talents of a child, by their names in messages. */
export interface Talents {
  leader: number;
  attack: number;
  mentality: number;
  leaderIncrease: number;
  attackIncrease: number;
  mentalityIncrease: number;
}
export type Talent = keyof Talents;

const ALL: readonly Talent[] = [
  'leader',
  'attack',
  'mentality',
  'leaderIncrease',
  'attackIncrease',
  'mentalityIncrease',
];

export function makeTalents(worthOf: (talent: Talent) => number): Talents {
  const values = ALL.map((talent) => [talent, worthOf(talent)]);
  return Object.fromEntries(values) as Record<Talent, number>;
}

export const noTalents = (): Talents => makeTalents(() => 0);

/** Sums, rounded to hundredths, since single gains can be smaller. */
export const sumOf = (parts: readonly Talents[]): Talents =>
  makeTalents((talent) => Number(parts.reduce((sum, part) => sum + part[talent], 0).toFixed(2)));

export function addTalents(talents: Talents, gains: Partial<Talents>): void {
  for (const talent of ALL) talents[talent] += gains[talent] ?? 0;
}
