/** Milliseconds after which the player need not wait for a file any longer, as it may never arrive. */
export const LOAD_PATIENCE = 15_000;
