import { getText } from '@/utils/getText';

/** The text of the first day. */
const FIRST = 7;

/** Name of a day with a payment; the first one is 0. */
export const dayName = (day: number): string => getText(`continue.charge.text${day + FIRST}`);
