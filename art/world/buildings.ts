/*
 * Describes the city's buildings as data and turns them into pieces that can be placed and
 * painted. `house` unpacks a short row of measures into a plan, from which House builds its parts
 * at once; the table joins such houses with the objects around them under a name. `buildingPiece`
 * then groups both into one piece, with the middle of the house's ground as the origin. Shadows
 * and wall towers are separate pieces made from the same houses. Seasons enter only when a piece
 * is painted, so a house can be reused for all of them.
 */
import { House, type HousePlan } from './House';
import { box, group, type Piece, type Placed, put } from './Piece';
import { pine, tree } from './plants';
import * as props from './props';
import { paintBlock } from './Space';
import { SEASON_LOOKS } from './seasons';

type Form = HousePlan['form'];
type Tiles = HousePlan['tiles'];

/** Half length, half depth, walls, rise, overhang, terrace, storeys. */
type Measures = readonly [number, number, number, number, number, number, number];

export function house(
  form: Form,
  measures: Measures,
  tiles: Tiles,
  more: Partial<HousePlan> = {},
): House {
  // All seven are plain numbers, so the compiler does not notice two that are swapped. The row 38,
  // 28, 36, 36, 12, 10, 1 means walls 36 high, a rise of 36, a terrace of 10 and one storey.
  const [halfLength, halfDepth, walls, rise, overhang, terrace, storeys] = measures;
  const plan = { halfLength, halfDepth, walls, rise, overhang, terrace, storeys };
  // `more` is spread last and therefore wins over the measures, and even over `form` and `tiles`.
  return new House({ form, tiles, ...plan, ...more });
}

/** A house as a piece that can stand among others. */
export function housePiece(one: House): Piece {
  // The house is painted round its origin with up as negative, hence the signs. For the coin store
  // the half width is 38 + 28 + 24 + 12 = 102, the height 44 + 36 + 16.4 + 14 = 110.4 and the
  // depth 33 + 7 + 14 = 54.
  return {
    box: box(-one.halfWidth, -one.height, one.halfWidth, one.depth),
    paint: (pen, season) => one.paint(pen, SEASON_LOOKS[season].snow),
  };
}

export interface Building {
  house: House;
  /** Objects round the house. */
  around?: readonly Placed[];
}

const building = (one: House, ...around: Placed[]): Building => ({ house: one, around });

const RED = '#b5402c';
const TEAL = '#2c7470';
const BLUE = '#35607a';
const OCHRE = '#b9812f';

/** The buildings of the main city by the name of their picture. */
export const BUILDINGS: Readonly<Record<string, Building>> = {
  main_city: building(house('hall', [76, 42, 46, 50, 15, 18, 2], 'teal', { goldRidges: true })),
  coin_store: building(
    house('hall', [38, 28, 36, 36, 12, 10, 1], 'gold'),
    put(props.banner('银', OCHRE), 48, 40),
  ),
  barn: building(
    house('peak', [24, 24, 38, 36, 11, 6, 1], 'thatch'),
    put(props.banner('粮', OCHRE), 36, 36),
    put(props.haystack, -14, 46),
    put(props.haystack, 46, 0),
  ),
  mint: building(
    house('hip', [38, 26, 36, 34, 12, 7, 1], 'red'),
    put(props.banner('铸'), 46, 36),
    put(props.furnace, -34, 52),
  ),
  navy_hall: building(
    house('hall', [44, 26, 36, 34, 12, 12, 1], 'azure'),
    put(props.banner('水', BLUE), 54, 36),
    put(props.drum, -38, 46),
  ),
  cargo_wharf: building(
    house('gable', [42, 22, 30, 30, 12, 4, 1], 'thatch'),
    put(props.banner('货', TEAL), 50, 32),
    put(props.crates, -20, 48),
    put(props.crates, 12, 46),
  ),
  haven: building(
    house('hip', [40, 26, 36, 34, 12, 7, 1], 'azure'),
    put(props.banner('港', BLUE), 48, 36),
  ),
  mall_center: building(
    house('hall', [42, 30, 36, 36, 12, 10, 2], 'gold'),
    put(props.banner('商', RED), 52, 42),
  ),
  military: building(
    house('hall', [54, 24, 36, 34, 12, 7, 1], 'slate'),
    put(props.banner('兵'), 62, 34),
    put(props.weaponRack, -44, 46),
  ),
  shop: building(
    house('gable', [34, 22, 32, 30, 12, 5, 1], 'red'),
    put(props.banner('店', TEAL), 42, 32),
    put(props.stall(OCHRE), -26, 52),
  ),
  market: building(
    house('hip', [36, 24, 34, 32, 12, 5, 1], 'slate'),
    put(props.banner('市', TEAL), 44, 34),
    put(props.stall(RED), -44, 52),
    put(props.stall(TEAL), 0, 62),
    put(props.stall(OCHRE), 68, -6),
  ),
  camp: building(
    house('hip', [30, 24, 30, 30, 10, 4, 1], 'slate'),
    put(props.banner('营'), 38, 34),
    put(props.tent(), -32, 52),
    put(props.tent('#c9b58a'), 62, -2),
    put(props.weaponRack, 14, 50),
  ),
  ground: building(
    house('peak', [18, 18, 34, 26, 10, 14, 1], 'slate'),
    put(props.banner('练'), 30, 32),
    put(props.target, -36, 26),
    put(props.target, -22, 42),
    put(props.weaponRack, 44, -6),
  ),
  field: building(
    house('gable', [26, 18, 28, 28, 11, 0, 1], 'thatch'),
    put(props.field(24, 'grain'), 0, 62),
    put(props.field(24, 'rice'), 60, 62),
    put(props.field(24, 'grain'), 66, 6),
    put(props.banner('农', TEAL), 34, 30),
    put(props.haystack, -40, 12),
  ),
  army_office: building(
    house('hall', [42, 26, 38, 36, 12, 14, 1], 'red'),
    put(props.banner('军'), 52, 38),
    put(props.drum, -36, 48),
  ),
  forest: building(
    house('gable', [22, 16, 26, 26, 10, 0, 1], 'thatch'),
    put(pine(1.15), -34, -18),
    put(pine(0.95), 8, -38),
    put(pine(1.05), 46, -16),
    put(pine(0.85), -40, 24),
    put(props.banner('猎', '#4d6a3c'), 30, 28),
    put(props.target, -12, 40),
  ),
  general_stage: building(
    house('peak', [16, 16, 34, 26, 10, 30, 1], 'gold'),
    put(props.banner('将'), 30, 30),
    put(props.drum, -16, 46),
  ),
  house: building(
    house('gable', [30, 20, 28, 30, 12, 3, 1], 'slate'),
    put(tree('round', 0.7, 0.9), -42, 8),
    put(props.jars, 8, 42),
  ),
  work_shop: building(
    house('gable', [38, 24, 34, 32, 12, 5, 1], 'slate'),
    put(props.banner('工', OCHRE), 46, 34),
    put(props.logs, -22, 52),
  ),
  trials_tower: building(house('peak', [26, 26, 34, 38, 11, 12, 5], 'azure')),
  mansion: building(
    house('hall', [50, 32, 38, 40, 13, 12, 2], 'azure'),
    put(props.banner('府', BLUE), 60, 44),
  ),
  arena: building(
    house('peak', [36, 36, 38, 44, 13, 16, 2], 'red'),
    put(props.banner('武'), 50, 48),
    put(props.drum, -28, 60),
  ),
  pub: building(
    house('hall', [42, 28, 36, 36, 12, 7, 2], 'red'),
    put(props.banner('酒', TEAL), 50, 40),
    { piece: props.lanterns(5, 30), x: -72, y: 2 },
    put(props.jars, -14, 52),
  ),
};

/** Shadow of a house on the ground to its right. */
export function houseShadow({ plan, space, height }: House): Piece {
  // Half of the full height, roof and terrace included: a house 110.4 high casts a shadow 55.2
  // long.
  const length = height * 0.5;
  const [a, b] = [plan.halfLength + 8, plan.halfDepth + 8];
  // The light comes from the left, whichever way the house is turned.
  const [far, near] = plan.turned ? [a, b + length] : [a + length, b];
  // The far corner sets both limits, turned or not, since only the sum of the two sides enters.
  // With a = 46, b = 36 and a length of 55.2 they are 145.2 and 76.6; the 8 leaves room for the
  // blur.
  const [right, bottom] = [length + a + b + 8, (a + b + length) / 2 + 8];
  return {
    box: box(-a - b - 8, -(a + b) / 2 - 8, right, bottom),
    paint(pen) {
      // The corners have no z, so the shape lies flat on the ground. It starts under the house
      // itself, which has to be painted later to cover that part.
      const shape = space.face([-a, -b], [far, -b], [far, near], [-a, near]);
      paintBlurred(pen, shape, 'rgba(29,42,44,0.34)', 7);
    },
  };
}

/** Paints a blurred shape as a shadow without its shape, as the canvas blurs nothing else. */
function paintBlurred(pen: CanvasRenderingContext2D, shape: Path2D, colour: string, blur: number) {
  const away = 4000;
  // The canvas applies blur and offset of shadows in its own pixels, regardless of the transform,
  // so both are multiplied by the scale. This takes a pen that is scaled evenly and not rotated.
  const scale = pen.getTransform().a;
  pen.shadowColor = colour;
  pen.shadowBlur = blur * scale;
  pen.shadowOffsetX = away * scale;
  // The shape moves 4000 units to the left, out of the picture, and the offset brings its shadow
  // back by the same distance. At a scale of 2 both are 8000 pixels. The pen stays moved and keeps
  // its shadow afterwards, so the caller has to save and restore it.
  pen.translate(-away, 0);
  // The colour of the fill does not show, but its opacity weakens the shadow, so the pen should
  // come with an opaque fill.
  pen.fill(shape);
}

/** House and surroundings in one. */
export function buildingPiece({ house: one, around = [] }: Building): Piece {
  return group([{ piece: housePiece(one), x: 0, y: 0 }, ...around]);
}

/** Houses of the city's people, which the player cannot enter. */
export const smallHouse = (tiles: Tiles, turned = false): House =>
  house('gable', [26, 18, 26, 26, 10, 3, 1], tiles, { turned });

/** A tower on the city wall: on a stone base, with a hall on top. */
export function wallTower(kind: 'corner' | 'gate', turned = false): Piece {
  // The house is built once per tower, not at each painting. Its terrace is 0 because the stone
  // block takes that place.
  const top =
    kind === 'corner'
      ? house('peak', [20, 20, 30, 28, 11, 0, 1], 'slate')
      : house('hall', [28, 18, 32, 30, 12, 0, 1], 'slate', { turned });
  // Each half is 8 or 9 more than that of the walls above, which leaves a ledge of stone around
  // them.
  const half = kind === 'corner' ? [29, 29] : [36, 27];
  const height = 56;
  // The width of 90 covers both kinds, whose half widths are 74 and 82. Upwards the base is added
  // to the house: 76 + 56 = 132 for a corner tower.
  return {
    box: box(-90, -top.height - height, 90, 50),
    paint(pen, season) {
      const base = { halfLength: half[0]!, halfDepth: half[1]!, height };
      // Using the space of the house turns the base together with it and shades the same sides.
      paintBlock(pen, top.space, base, '#c9bd9f');
      // Height counts one to one on the sheet, so this sets the house on top of the block. The
      // shift is not undone here; the caller restores the pen.
      pen.translate(0, -height);
      top.paint(pen, SEASON_LOOKS[season].snow);
    },
  };
}
