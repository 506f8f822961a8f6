import { at, fading, inked, type Pen, picture, rays, rect } from '../brush';
import type { Drawing } from '../Drawing';
import { dice } from '../dice';
import { hollow } from '../kit/layers';
import { QUALITY } from '../palette';
import { lighter, outwards } from '../ramp';
import { type Layer, paintThing, type Thing } from './paintThing';
import { RECIPES } from './recipes';

const SIZE = 100;
/** How wide each form is painted: things without a ground are often shown larger than cells. */
const WIDTH = { cell: SIZE, bare: 200, large: 400 } as const;
/** The ground of a cell, which the picture fills up to its hollow corners. */
const GROUND = hollow({ x: -50, y: -50, width: SIZE, height: SIZE }, 10.2);

const recipes = new Map(
  RECIPES.trim()
    .split('\n')
    .map((line) => {
      const colon = line.indexOf(': ');
      return [line.slice(0, colon), recipeOf(line.slice(colon + 2))];
    }),
);

/** Reads "figure@x,y,turn,scale + figure … | word=material … | letters". */
export function recipeOf(text: string): Omit<Thing, 'quality'> {
  const [layers = '', made = '', word] = text.split(' | ');
  return { layers: layers.split(' + ').map(layerOf), made: madeOf(made), word };
}

function layerOf(text: string): Layer {
  const [figure = '', place = ''] = text.trim().split('@');
  const [x = 0, y = 0, turn = 0, scale = 1] = place.split(',').filter(Boolean).map(Number);
  return { figure, x, y, turn, scale };
}

function madeOf(text: string): Record<string, string> {
  const pairs = text.split(' ').filter(Boolean);
  return Object.fromEntries(pairs.map((pair) => pair.split('=') as [string, string]));
}

/** An item's picture by its row's id and quality: for a cell, bare without its light, or large with finer lines. */
export function itemPicture(
  id: string,
  quality: number,
  form: keyof typeof WIDTH = 'cell',
): Drawing {
  const thing: Thing = { ...recipes.get(id)!, quality };
  const size = WIDTH[form];
  return picture(size, size, (pen) => {
    pen.scale(size / SIZE, size / SIZE);
    pen.translate(SIZE / 2, SIZE / 2);
    if (form === 'cell') {
      pen.clip(GROUND);
      paintLight(pen, quality, id);
    }
    if (form === 'large') at(pen, 0, 0, 0.88, () => paintThing(pen, thing, 0.5));
    else at(pen, 0, 0, 0.94, () => paintThing(pen, thing));
    if (form === 'cell' && quality > 5) paintSparks(pen, quality, id);
  });
}

/** The picture at "ui/things/ID/QUALITY", or ".../bare" or ".../large". */
export function findThing(path: string): Drawing | undefined {
  const [id = '', quality, form] = path.split('/').slice(2);
  if (!recipes.has(id)) return undefined;
  return itemPicture(id, Number(quality ?? 1), form === 'bare' || form === 'large' ? form : 'cell');
}

/** The light behind a thing: a soft one from quality 4, rays from 6, and more of them in 7. */
function paintLight(pen: Pen, quality: number, id: string): void {
  const colour = lighter(QUALITY[Math.min(quality, 7)]!, 0.55);
  if (quality > 5) {
    const [count, turn] = [quality > 6 ? 12 : 8, dice(id).next()];
    rays(pen, 0, 0, { count, reach: 54, half: 6.75, tone: fading(colour, 0.75), turn });
  }
  const soft = fading(colour, 0.2 + 0.08 * quality);
  rect(pen, -50, -50, 100, 100, outwards(pen, soft, 0, -4, 50));
}

const SPARKS = [
  [-34, -34],
  [36, 30],
  [-36, 24],
] as const;

function paintSparks(pen: Pen, quality: number, id: string): void {
  const { between } = dice(`${id}*`);
  for (const [x, y] of SPARKS.slice(0, quality > 6 ? 3 : 1)) {
    const [left, top] = [x + between(-5, 5), y + between(-5, 5)];
    at(pen, left, top, between(0.6, 0.85), () =>
      inked(pen, 'M0-8Q1-1 8 0Q1 1 0 8Q-1 1-8 0Q-1-1 0-8Z', '#fffbe2', 0),
    );
  }
}
