import { onPage } from '@/core/common/onPage';
import type { Point } from '@/engine';

/** Places in the land by its design pixels from the upper left corner of the screen, 1280 × 720. */
type Places = readonly (readonly [x: number, y: number])[];

/** The villages, in the order in which events come to them. */
export const VILLAGES: Places = [
  [372, 520],
  [812, 476],
  [640, 566],
  [330, 330],
  [880, 320],
];

/** Position of the gate, where all roads end. */
const GATE = [524, 402] as const;
export const TREASURY = [590, 330] as const;

/** The ways of the carts that bring in what is due, from outside the screen to the gate. */
export const WAYS: readonly Places[] = [
  [[-80, 612], [180, 560], [330, 520], [420, 476], [480, 440], GATE],
  [[1360, 552], [1100, 520], [920, 470], [790, 482], [680, 470], [566, 456], GATE],
];

export const inLand = ([x, y]: readonly [number, number]): Point => onPage(x, y);
