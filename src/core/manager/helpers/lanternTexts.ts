/** News that waits for its turn on the marquee; it outlives every bar. */
export const lanternTexts: string[] = [];
