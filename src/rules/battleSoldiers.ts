/** Largest reserve of a camp. */
export const campCapacity = (level: number): number => 5 * (90_000 + 45_000 * (level - 1));
