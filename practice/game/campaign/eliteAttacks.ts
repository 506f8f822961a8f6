import type { Player } from '../Player';

/** Daily limit of attacks on all elite chapters together. */
export const ELITE_ATTACKS = 10;
const KEY = 'elite attacks';

export const eliteAttacksLeft = ({ today }: Player): number => ELITE_ATTACKS - today.get(KEY);

export const noteEliteAttacks = ({ today }: Player, count: number): void => today.add(KEY, count);
