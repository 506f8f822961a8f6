/** What a skill leaves on a troop for some rounds: the rows of "Buff" in the types table. */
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

/** A buff that lies on a troop. */
export interface Spell {
  /** How often it has been laid there. */
  readonly times: number;
  /** What it does each time, as a fraction. */
  readonly value: number;
  /** It is gone when this round begins. */
  readonly end: number;
}

/** What the buffs of skills that grow do. Those of all others say it themselves. */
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
