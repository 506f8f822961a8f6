/** Buffs by their rows in the types table. */
export enum Buff {
  STRONGER = 1,
  GUARDED = 2,
  HEALING = 3,
  GATHERED = 4,
  WEAKER = 5,
  EXPOSED = 6,
  CONFUSED = 7,
  POISONED = 8,
  BURNING = 9,
  TIRED = 10,
  SWIFT = 11,
  SLOW = 12,
  ANSWERING = 13,
  DODGING = 14,
}

/** Buff on a troop. */
export interface Spell {
  /** Number of times that it was applied. */
  readonly times: number;
  /** Strength of each, as a fraction. */
  readonly value: number;
  /** Round at whose beginning the buff ends. */
  readonly end: number;
}

/** Strengths of buffs from skills with levels. Other skills state their own. */
export const VALUES: Readonly<Record<Buff, number>> = {
  [Buff.STRONGER]: 0.2,
  [Buff.GUARDED]: 0.2,
  [Buff.HEALING]: 0.05,
  [Buff.GATHERED]: 0.3,
  [Buff.WEAKER]: 0.2,
  [Buff.EXPOSED]: 0.2,
  [Buff.CONFUSED]: 0.4,
  [Buff.POISONED]: 0.04,
  [Buff.BURNING]: 0.04,
  [Buff.TIRED]: 0.5,
  [Buff.SWIFT]: 1,
  [Buff.SLOW]: 1,
  [Buff.ANSWERING]: 0.3,
  [Buff.DODGING]: 0.2,
};
