import { at, picture } from '../brush';
import type { Drawing } from '../Drawing';
import { type Layer, paintThing, type Thing } from './paintThing';
import { RECIPES } from './recipes';

/** The field in which things are drawn, and how large they are painted. */
const FIELD = 100;
const SIZE = 88;
const LARGE = 400;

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

/** A thing by the name of its recipe; what is given besides takes the place of the recipe's own. */
export function thingPicture(
  id: string,
  { word, made, quality }: Omit<Thing, 'layers'>,
  isLarge = false,
  size = isLarge ? LARGE : SIZE,
): Drawing | undefined {
  const recipe = recipes.get(id);
  return (
    recipe &&
    pictureOfThing(
      {
        layers: recipe.layers,
        made: { ...recipe.made, ...made },
        word: word ?? recipe.word,
        quality,
      },
      size,
    )
  );
}

const SHEETS = ['roll', 'scrapA', 'scrapB', 'scrapC', 'scrapD'];
const ON_PAPER = 0.52;

/** Visible lines of a drawing on all pieces except for the first. */
const SCRIBBLE = recipeOf('plan');

/** The drawing of a thing on a scroll or, with a number from 1 to 4, on a torn piece of it. */
export function blueprint(id: string, piece = 0): Drawing {
  const { layers, made } = (piece < 2 && recipes.get(id)) || SCRIBBLE;
  const drawn = layers.map(({ x = 0, y = 0, scale = 1, ...rest }) => ({
    ...rest,
    x: x * ON_PAPER,
    y: y * ON_PAPER,
    scale: scale * ON_PAPER,
  }));
  const sheet = { figure: SHEETS[piece] ?? SHEETS[0]!, turn: -6 };
  return pictureOfThing({ layers: [sheet, ...drawn], made, quality: 3 });
}

/** The place of a piece that is still missing. */
export const lostPiece: Drawing = (() => {
  const piece = pictureOfThing({ layers: [{ figure: 'scrapA', turn: -6 }], quality: 3 });
  const paint = (pen: CanvasRenderingContext2D) => {
    pen.globalAlpha = 0.3;
    piece.paint(pen);
  };
  return { ...piece, paint };
})();

function pictureOfThing(thing: Thing, size = SIZE): Drawing {
  // Large pictures have thinner lines.
  const fineness = Math.max(0.5, Math.sqrt(SIZE / size));
  return picture(size, size, (pen) => {
    pen.scale(size / FIELD, size / FIELD);
    at(pen, FIELD / 2, FIELD / 2, 0.92, () => paintThing(pen, thing, fineness));
  });
}

/** The picture at "ui/things/ID/QUALITY", or ".../large". */
export function findThing(path: string): Drawing | undefined {
  const [id = '', quality, form] = path.split('/').slice(2);
  return thingPicture(id, { quality: Number(quality ?? 1) }, form === 'large');
}
