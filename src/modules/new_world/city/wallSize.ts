/** The view of a city's wall; the painter takes it from here. */
export const VIEW = { width: 780, height: 286 } as const;
