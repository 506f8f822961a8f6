/*
 * Composes garden pictures from a name: the name picks the season and feeds the dice, the
 * landscape is painted first, and the garden's pieces are then placed on top. The landscape and
 * the garden draw from the same dice, so an added or moved draw changes the later ones.
 */
import type { Drawing } from '../../Drawing';
import { dice } from '../../dice';
import { BUILDINGS, housePiece } from '../buildings';
import { type Placed, paintPlaced, scaled } from '../Piece';
import { bush, pine, tree } from '../plants';
import { pond, stoneLamp } from '../props';
import { SEASONS } from '../seasons';
import { HEIGHT, LANDS, Landscape, WIDTH } from './Landscape';

type Paint = (pen: CanvasRenderingContext2D) => void;
const scene = (paint: Paint): Drawing => ({ width: WIDTH, height: HEIGHT, paint });

/** A garden with its pavilion and pond; each name has a season and a side of its own. */
export function garden(name: string): Drawing {
  return scene((pen) => {
    const chance = dice(name);
    // Only the first digit counts: 5 gives 5 % 4 = 1, summer, as does a name without digits.
    const season = SEASONS[Number(/\d/.exec(name)?.[0] ?? 1) % SEASONS.length]!;
    const land = season === 'winter' ? LANDS.snow : { ...LANDS.city, season, feature: undefined };
    new Landscape(pen, land, chance).paint();
    const side = chance.pick([-1, 1]);
    // Side mirrors the positions round the middle, not the pieces themselves.
    const place = (piece: Placed['piece'], away: number, y: number, size: number): Placed => ({
      piece: scaled(piece, size),
      x: WIDTH / 2 + side * away,
      y,
    });
    const flowers = chance.between(0.6, 0.9);
    // The remainder keeps its sign and scatters the bushes in depth: -90 gives y 620, 260 gives
    // 690.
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
