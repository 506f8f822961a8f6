/*
 * Puts together whatever stands in the city besides the player's buildings: hand-placed pieces,
 * people, and plants scattered by dice. The first two are built when the module loads, the plants
 * at the first call of cityDecor, which keeps the joined list for later calls. Plants come last
 * because their free ground depends on all the rest, including the player's buildings, which count
 * as obstacles but are not returned.
 */
import { dice } from '../../dice';
import { BUILDINGS, buildingPiece, housePiece, smallHouse } from '../buildings';
import { type Placed, put } from '../Piece';
import { bush, pine, tree } from '../plants';
import * as props from '../props';
import { FreeGround, type Room } from './FreeGround';
import { MAP, SITES } from './plan';

const STALLS = ['#b5402c', '#2c7470', '#b9812f'];

/** Parts of the city besides the buildings of the player. */
const SET_PIECES: readonly Placed[] = [
  // The people's quarters
  ...(
    [
      [280, 158, 'slate', false],
      [-446, -232, 'slate', false],
      [-446, -340, 'slate', true],
      [290, 330, 'thatch', false],
      [1010, -90, 'thatch', true],
      [430, -520, 'slate', false],
      [520, -500, 'thatch', true],
      [990, 330, 'slate', false],
    ] as const
  ).map(([x, y, tiles, turned]) => put(housePiece(smallHouse(tiles, turned)), x, y)),
  // Stalls and people of the market street
  ...[350, 420, 640].map((x, index) => put(props.stall(STALLS[index]!), x, 192)),
  ...[-160, -90].flatMap((x) => [84, 122, 160, 198].map((y) => put(props.stoneLamp, x, y))),
  put(props.pond(26), -140, -345),
  put(props.pond(19), 250, -330),
  put(props.pier, 236, 846),
  put(props.boat, 166, 800),
  put(props.boat, 176, 330),
  put(props.field(40, 'rice'), 640, -330),
  put(props.field(40, 'grain'), 734, -330),
  put(props.field(40, 'rice'), 734, -236),
  put(props.field(40, 'grain'), 640, -424),
  put(props.field(40, 'rice'), 734, -424),
];

/** People who stand about, by the place they stand at. */
const PEOPLE: readonly (readonly [x: number, y: number])[] = [
  [-70, 110],
  [-52, 130],
  [20, 200],
  [-150, 170],
  [46, 40],
  [72, 330],
  [50, -60],
  [250, 222],
  [330, 246],
  [380, 226],
  [470, 210],
  [650, -300],
  [690, -384],
  [560, 150],
  [-20, 590],
  [-8, 590],
  [4, 590],
  [16, 590],
  [250, 540],
  [420, 512],
  [-240, 480],
];

/**
 * The index is part of the name that decides a person's looks, so new people belong at the end of
 * the list; one inserted earlier renames everybody after it.
 */
const people = PEOPLE.map(([x, y], index) => put(props.person(`city ${index}`), x, y));

const TREE: Room = { height: 60, halfWidth: 20 };
const BUSH: Room = { height: 13, halfWidth: 9 };

/** Trees and bushes, in groves, wherever they hide nothing. */
function growPlants(): Placed[] {
  const sites = Object.entries(SITES).map(([name, [x, y]]) =>
    put(buildingPiece(BUILDINGS[name]!), x, y),
  );
  const free = new FreeGround([...sites, ...SET_PIECES, ...people]);
  const { between, next } = dice('plants');
  const plants: Placed[] = [];
  // Looking back 70 plants is enough: a row has at most 51 columns, and only neighbours in the
  // same or the previous row can come this close.
  const isCrowded = (x: number, y: number) =>
    plants.slice(-70).some((plant) => Math.abs(plant.x - x) < 22 && Math.abs(plant.y - y) < 12);
  // Rows go on 40 below the map's edge, since a tree rooted there still reaches into the picture
  // with its crown.
  const bottom = MAP.height / 2 + 40;
  for (let row = -MAP.height / 2; row < bottom; row += 28) {
    for (let column = -MAP.width / 2; column < MAP.width / 2; column += 38) {
      const [x, y] = [column + between(0, 36), row + between(0, 26)];
      // All dice are thrown before the first test, so each cell uses up five throws whether or not
      // something grows there.
      const [kind, size, chance] = [next(), between(0.84, 1.14), next()];
      // Groves grow where two slow waves meet
      const grove = Math.sin(x / 97 + 1.2) + Math.sin(y / 61 + x / 190);
      // The sum of the waves lies between -2 and 2: nothing grows below -0.6, only bushes up to
      // 0.1, trees above that. Where a tree does not fit, a bush may still take its place.
      if (grove < -0.6 || isCrowded(x, y)) continue;
      if (grove > 0.1 && free.has(x, y, TREE)) {
        // Towards the far corner pines prevail: at x 100, y -400 the sum is -450, so a kind of 0.5
        // gives a pine there but a round tree elsewhere.
        const isPine = kind < 0.18 || (y - Math.abs(x) / 2 < -380 && kind < 0.7);
        const piece = isPine ? pine(size) : tree(kind < 0.72 ? 'round' : 'tall', chance, size);
        plants.push({ piece, x, y });
      } else if (kind < 0.3 && free.has(x, y, BUSH)) {
        plants.push({ piece: bush(chance, size * 0.42), x, y });
      }
    }
  }
  return plants;
}

let decor: readonly Placed[] | undefined;

/** Whatever stands in the city besides the player's buildings; the same at every call. */
export function cityDecor(): readonly Placed[] {
  decor ??= [...SET_PIECES, ...people, ...growPlants()];
  return decor;
}
