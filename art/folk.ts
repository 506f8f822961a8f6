/*
 * Turns a person's key and a direction into four walking frames. Robe, head and load are picked
 * once, before the frames are made, so all four share them. Each frame's paint moves the origin to
 * the feet and then layers shapes from the shadow up to the head.
 */
import type { Drawing } from './Drawing';
import { dice } from './dice';
import { type Colours, paintShape } from './paintShape';

export type Direction = 'up' | 'down' | 'left' | 'right';

const ROBES = [
  { R: '#7f9a9a', r: '#4c6668' },
  { R: '#b5593f', r: '#74301f' },
  { R: '#5f8a5a', r: '#385a38' },
  { R: '#c49a4c', r: '#80602a' },
  { R: '#8a6aa5', r: '#553d6d' },
  { R: '#d08a90', r: '#95525a' },
  { R: '#4f6a94', r: '#2e4263' },
] as const satisfies readonly Colours[];

const HEADS = ['folk.bun', 'folk.cap', 'folk.straw', 'folk.buns'] as const;
const LOADS = [undefined, undefined, 'folk.pole', 'folk.pack'] as const;

/** People of the city on their way: the frames of one walk, the same for the same person. */
export function folkFrames(person: string, direction: Direction): Record<string, Drawing> {
  // The direction is not part of the key, so a person who turns keeps the same clothes. The picks
  // draw in sequence; reordering them would change how people look.
  const { pick } = dice(person);
  const colours = { ...pick(ROBES), H: '#2a1c18' };
  const head = pick(HEADS);
  const load = pick(LOADS);
  const frames = [0, 1, 2, 3].map((step): [string, Drawing] => [
    `walk_${step}`,
    {
      width: 48,
      height: 56,
      paint(pen) {
        pen.translate(24, 50);
        pen.scale(direction === 'left' ? -1.15 : 1.15, 1.15);
        paintPerson(pen, direction, step, colours, head, load);
      },
    },
  ]);
  return Object.fromEntries(frames);
}

function paintPerson(
  pen: CanvasRenderingContext2D,
  direction: Direction,
  step: number,
  colours: Colours,
  head: string,
  load: string | undefined,
): void {
  const paint = (name: string) => paintShape(pen, name, colours);
  const aside = direction === 'left' || direction === 'right';
  const swing = [0, 1, 0, -1][step]!;
  paint('folk.shadow');
  pen.save();
  // The shear moves the feet without a second set of shapes. Sideways, a point 5 above the origin
  // shifts by 4; otherwise one foot drops as the other lifts. The restore keeps the body upright.
  if (aside) pen.transform(1, 0, -swing * 0.8, 1, 0, 0);
  else pen.transform(1, swing * 0.25, 0, 1, 0, 0);
  paint('folk.feet');
  pen.restore();
  pen.translate(0, swing ? -1 : 0);
  // A pack hangs on the back: the body must cover it from the front or side, but from behind it is
  // painted later, over body and hair.
  if (load === 'folk.pack' && direction !== 'up') paint(load);
  paint(aside ? 'folk.side' : direction === 'up' ? 'folk.behind' : 'folk.front');
  if (load === 'folk.pole') paint(load);
  if (aside) {
    paint('folk.profile');
  } else if (direction === 'up') {
    paint('folk.hair');
    if (load === 'folk.pack') paintShape(pen, load, colours, { x: 6 });
  } else {
    paint('folk.face');
  }
  paint(head);
}
