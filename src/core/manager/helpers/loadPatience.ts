/** Milliseconds after which the player need not wait any longer for a file: it may never come. */
export const LOAD_PATIENCE = 15_000;
