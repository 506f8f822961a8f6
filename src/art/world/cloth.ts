import { darker, lighter, type Ramp } from '../ramp';

/** The light on the cloth of flags and sails. */
export const clothOf = (colour: string): Ramp => [
  [0, lighter(colour, 0.14)],
  [0.5, colour],
  [1, darker(colour, 0.35)],
];
