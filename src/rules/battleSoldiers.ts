/** How many soldiers a camp of a level holds in reserve. */
export const campCapacity = (level: number): number => 5 * (90_000 + 45_000 * (level - 1));
