import type { Pen } from '../brush';
import type { Look } from '../bust';
import { BEARINGS, type Bearing, BUILDS, type Build, depthOf } from './bearing';

const HELMETS: readonly Look['head'][] = [
  'helm',
  'lion',
  'crest',
  'wings',
  'horned',
  'feather',
  'pelt',
  'bald',
];

/** Whether the headgear hides the hair behind it, or there is none. */
export const hasHelmet = ({ head }: Look) => HELMETS.includes(head);

/** The parts of the head in their order. */
function headParts(look: Look): string[] {
  const { woman, child, head, mark, beard, hair } = look;
  const sex = woman ? 'f' : 'm';
  const features = woman || child ? 'f' : 'm';
  const brow = features === 'f' ? 'f' : (look.brow ?? 'strong');
  const face = `face.${look.face ?? features}`;
  const nose = look.nose ? `nose.${look.nose}` : 'nose';
  const parts = ['ears', face, `brow.${brow}`, `eyes.${look.eyes ?? features}`, nose];
  parts.push(`mouth.${look.mouth ?? sex}`);
  if (features === 'm' && (hair === 'grey' || hair === 'white')) parts.push('age');
  if (mark) parts.push(`mark.${mark}`);
  if (beard) parts.push(`beard.${beard}`);
  if (!hasHelmet(look) && head !== 'scholar') parts.push(`hair.${sex}`);
  return head === 'bare' ? parts : [...parts, `head.${head}`];
}

/** Paints in the field of the heads, which is smaller than that of the body. */
export function inHead(
  pen: Pen,
  work: () => void,
  { build = 'usual', bearing = 'straight' }: Pick<Look, 'build' | 'bearing'> = {},
): void {
  const [width, size]: Build['head'] = BUILDS[build].head;
  withHead(pen, { build, bearing }, () => {
    pen.translate(100, 146);
    pen.scale(1.17 * width * size, 1.17 * size);
    pen.translate(-100, -143);
    work();
  });
}

/** Gives everything that `work` paints the position and tilt of the head. */
export function withHead(
  pen: Pen,
  { build = 'usual', bearing = 'straight' }: Pick<Look, 'build' | 'bearing'>,
  work: () => void,
): void {
  const [, , x = 0, y = 0]: Build['head'] = BUILDS[build].head;
  pen.save();
  pen.translate(100 + x, 146 + y);
  pen.rotate((BEARINGS[bearing].tilt * Math.PI) / 180);
  pen.translate(-100, -146);
  work();
  pen.restore();
}

const FACE = new Path2D('M71 30H129V230H71Z');

/** Paints the parts of a head one by one, each where it lies when the head is turned. */
export function paintHeadParts(pen: Pen, look: Look, paint: (part: string) => void): void {
  const { turn, nod = 0 }: Bearing = BEARINGS[look.bearing ?? 'straight'];
  const paintTurned = (part: string) => {
    const depth = depthOf(part);
    pen.save();
    if (turn && depth >= 1) {
      // Features stay within the face, whose far side is seen from the edge.
      pen.clip(FACE);
      pen.translate(100 + turn * depth, 0);
      pen.scale(1 - Math.abs(turn) / 70, 1);
      pen.translate(-100, 0);
    } else pen.translate(turn * depth, 0);
    pen.translate(0, nod * depth);
    paint(part);
    pen.restore();
  };
  inHead(pen, () => headParts(look).forEach(paintTurned), look);
}
