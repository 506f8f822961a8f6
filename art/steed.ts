import type { Drawing } from './Drawing';
import { dice } from './dice';
import { type Colours, paintShape } from './paintShape';
import { darker, lighter } from './ramp';

/** Coat, mane and cloth of the six breeds. */
const COATS = [
  ['#c8924a', '#5c3a1e', '#3f7f8c'],
  ['#8a5230', '#2e1a12', '#4f8a52'],
  ['#55474a', '#1d1516', '#b5402c'],
  ['#e4dccb', '#a89c86', '#3c5f86'],
  ['#a5412b', '#4a1710', '#c08a35'],
  ['#e0b860', '#f4ecd4', '#7a3f9a'],
] as const;

/** Coat, mane and cloth of a breed, such as "horse_5". */
export function coloursOf(breed: string): Colours {
  const number = Number(/\d+/.exec(breed)?.[0] ?? Number.NaN);
  const [coat, mane, cloth] = COATS[(number - 1) % COATS.length] ?? dice(breed).pick(COATS);
  return {
    b: [
      [0, lighter(coat, 0.16)],
      [0.5, coat],
      [1, darker(coat, 0.22)],
    ],
    n: darker(coat, 0.06),
    e: darker(coat, 0.4),
    H: mane,
    h: lighter(mane, 0.3),
    c: [
      [0, lighter(cloth, 0.14)],
      [1, darker(cloth, 0.35)],
    ],
  };
}

const FRAMES = 6;

/** A saddled horse that stands and breathes, its tail swinging; its breed gives the coat. */
export function steedFrames(breed: string): Record<string, Drawing> {
  const colours = coloursOf(breed);
  return Object.fromEntries(
    Array.from({ length: FRAMES }, (_, index) => [
      `stand_${index}`,
      {
        width: 300,
        height: 260,
        paint: (pen: CanvasRenderingContext2D) => paintSteed(pen, colours, index / FRAMES),
      },
    ]),
  );
}

function paintSteed(pen: CanvasRenderingContext2D, colours: Colours, moment: number): void {
  const swing = Math.sin(moment * Math.PI * 2);
  const paint = (name: string) => paintShape(pen, name, colours);
  pen.translate(144, 242);
  pen.scale(1.2, 1.2);
  paint('steed.shadow');
  pen.save();
  pen.translate(-66, -90);
  pen.rotate(0.1 * swing);
  pen.translate(66, 90);
  paint('steed.tail');
  pen.restore();
  paint('steed.far');
  pen.save();
  // The breath lifts the back a little while the hooves stand still.
  pen.transform(1, 0, 0, 1 + 0.008 * swing, 0, 0);
  paint('steed.body');
  paint('steed.near');
  paint('steed.mane');
  paint('steed.tack');
  pen.restore();
}
