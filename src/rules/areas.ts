/** Lowest level band of the areas in which lords attack each other. */
export const WAR_BAND = 40;

export const isPeaceful = (band: number): boolean => band < WAR_BAND;
