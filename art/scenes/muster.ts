import { at, screenPicture, veil } from '../brush';
import { outwards, ramp } from '../ramp';
import { standard } from '../troops/ranks';
import { paintMusterGround } from './command';

/** The open ground on which soldiers are drawn up, between their flags: "ui/scenes/muster/ground". */
const ground = screenPicture((pen) => {
  paintMusterGround(pen);
  for (const [x, scale] of [
    [-30, 4],
    [62, 2.8],
    [1150, 2.8],
    [1236, 4],
  ] as const)
    at(pen, x, 392, 1, () => standard('兵', '#a23b2c', scale).paint(pen, 'autumn'));
  veil(pen, outwards(pen, ramp('3a241400 → 3a241400 60 % → 3a241480'), 612, 350, 860));
});

export default { ground };
