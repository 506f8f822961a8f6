import type { Drawing } from '../../Drawing';
import { dice } from '../../dice';
import { BUILDINGS, housePiece, smallHouse } from '../buildings';
import { type Placed, paintPlaced, put, scaled } from '../Piece';
import { bush, pine, tree } from '../plants';
import { pond, stoneLamp } from '../props';
import { SEASONS } from '../seasons';
import { paintFortress } from './fortress';
import { HEIGHT, LANDS, Landscape, WIDTH } from './Landscape';

type Paint = (pen: CanvasRenderingContext2D) => void;
const scene = (paint: Paint): Drawing => ({ width: WIDTH, height: HEIGHT, paint });

/** Paints with another origin and size. */
function at(pen: CanvasRenderingContext2D, x: number, y: number, scale: number, paint: Paint) {
  pen.save();
  pen.translate(x, y);
  pen.scale(scale, scale);
  paint(pen);
  pen.restore();
}

/** Where houses may stand in a town, the first ones first. */
const LOTS = [
  [-60, 60],
  [70, 70],
  [-130, -10],
  [130, 0],
  [0, 130],
  [-130, 80],
  [120, 120],
  [-60, -110],
  [70, -110],
  [-140, -100],
  [150, -90],
  [-60, 130],
] as const;

/** A town that grows with its prosperity, from 1 to 3; its name tells whose it is. */
export function town(name: string): Drawing {
  const size = Number(/\d/.exec(name)?.[0] ?? 2);
  const palace = /Ye|Chang|Luo/.test(name)
    ? 'main_city'
    : /Blue/.test(name)
      ? 'mansion'
      : 'coin_store';
  return scene((pen) => {
    new Landscape(pen, { ...LANDS.city, feature: undefined }, dice(name)).paint();
    const { pick } = dice(`${name} houses`);
    const houses = LOTS.slice(0, size * 4).map(([x, y]): Placed => {
      const house = smallHouse(pick(['slate', 'slate', 'thatch', 'red']), pick([true, false]));
      return put(housePiece(house), x, y);
    });
    const trees = LOTS.map(([x, y], index) => put(tree('round', index / 12, 0.7), x + 34, y - 30));
    const centre = put(housePiece(BUILDINGS[palace]!.house), 0, -20);
    at(pen, WIDTH / 2, 560, 1.3, () =>
      paintFortress(pen, 'spring', 190, 180, [...houses, ...trees, centre]),
    );
  });
}

/** A garden with its pavilion and pond; each name has a season and a side of its own. */
export function garden(name: string): Drawing {
  return scene((pen) => {
    const chance = dice(name);
    const season = SEASONS[Number(/\d/.exec(name)?.[0] ?? 1) % SEASONS.length]!;
    const land = season === 'winter' ? LANDS.snow : { ...LANDS.city, season, feature: undefined };
    new Landscape(pen, land, chance).paint();
    const side = chance.pick([-1, 1]);
    const place = (piece: Placed['piece'], away: number, y: number, size: number): Placed => ({
      piece: scaled(piece, size),
      x: WIDTH / 2 + side * away,
      y,
    });
    const flowers = chance.between(0.6, 0.9);
    paintPlaced(
      pen,
      [
        place(pond(90), -260, 690, 1.5),
        place(housePiece(BUILDINGS['general_stage']!.house), 420, 560, 2.3),
        place(tree('round', flowers), 250, 500, 2.4),
        place(tree('tall', flowers + 0.05), 640, 610, 2.8),
        place(tree('round', flowers), -520, 520, 2.4),
        place(pine(), -640, 600, 2.8),
        place(stoneLamp, 150, 600, 2.2),
        place(stoneLamp, -40, 560, 2),
        ...[-420, -90, 60, 260, 560].map((away) =>
          place(bush(flowers), away, 640 + (away % 70), 2),
        ),
      ],
      season,
    );
  });
}
