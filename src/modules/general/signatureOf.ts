import type { Prize } from '@/core/common/WonStage';

type Signature = NonNullable<Prize['signature']>;

/** Signatures by "Occupation" of the types table; all others have that of close combat. */
const SIGNATURES = new Map<number, Signature>([
  [3, 'feathers'],
  [4, 'arrow'],
  [6, 'feathers'],
  [9, 'feathers'],
]);

/** Signature on the stroke with a general's name, by his occupation. */
export const signatureOf = (occupation: number): Signature => SIGNATURES.get(occupation) ?? 'blade';
