import { getText } from '@/utils/getText';

/** The text of the first day. */
const FIRST = 7;

/** What a day on which the player pays is called; the first one is 0. */
export const dayName = (day: number): string => getText(`continue.charge.text${day + FIRST}`);
