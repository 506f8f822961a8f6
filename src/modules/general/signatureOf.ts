import type { Prize } from '@/core/common/WonStage';

type Signature = NonNullable<Prize['signature']>;

/** By the "Occupation" of the types table. Whoever is not named here fights hand to hand. */
const SIGNATURES = new Map<number, Signature>([
  [3, 'feathers'],
  [4, 'arrow'],
  [6, 'feathers'],
  [9, 'feathers'],
]);

/** With what a general of that occupation signs the stroke on which his name stands. */
export const signatureOf = (occupation: number): Signature => SIGNATURES.get(occupation) ?? 'blade';
