import { INK } from '@/theme';

const FEW = 0xf0a83a;

/** The colour of a bar that shows which share of its soldiers an army has left. */
export function strengthColour(share: number): number {
  if (share > 0.5) {
    return INK.gain;
  }
  return share > 0.25 ? FEW : INK.loss;
}
