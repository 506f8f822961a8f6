/** The souls that come in place of a general whom the player has met already. */
export const SOULS_FOR_KNOWN_GENERAL = 1000;
