import type { Drawing } from '../../Drawing';
import { dice } from '../../dice';
import { downwards, outwards, type Ramp, ramp } from '../../ramp';
import { BUILDINGS, housePiece, smallHouse } from '../buildings';
import { NEAR, paintCloud, paintMassif, paintMist, paintSun } from '../mountains';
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

/** The sky round the tower, from the morning below to the night above. */
const SKIES: readonly Ramp[] = [
  ramp('f3e7c6 → efdcae'),
  ramp('cfe0d6 → f0e2ba'),
  ramp('e8b98a → f3dcae'),
  ramp('8a6a8e → e8a987'),
  ramp('1f3350 → 5f7a94'),
];

/** A terrace high up on the tower, over a sea of clouds; the number tells how high. */
export function towerTerrace(name: string): Drawing {
  const floor = Number(/[1-5](?!\d)/.exec(name)?.[0] ?? 1);
  return scene((pen) => {
    const { between } = dice(name);
    pen.fillStyle = downwards(pen, SKIES[floor - 1]!, 0, 560);
    pen.fillRect(0, 0, WIDTH, HEIGHT);
    if (floor < 5) paintSun(pen, 1080, 90 + 50 * floor, 44);
    for (let x = 40; x < WIDTH; x += between(240, 380)) {
      const height = between(120, 240) - floor * 16;
      paintMassif(pen, { x, y: 540, halfWidth: between(110, 190), height, tones: NEAR });
    }
    for (let cloud = 0; cloud < 16; cloud++) {
      const y = 400 + cloud * 11;
      const x = between(0, WIDTH);
      paintMist(pen, x, y + 20, 420, 50, 0.7);
      paintCloud(pen, x, y, between(0.9, 1.9));
    }
    const pagoda = scaled(housePiece(BUILDINGS['trials_tower']!.house), 2.5);
    paintPlaced(pen, [{ piece: pagoda, x: 330, y: 640 + floor * 60 }], 'spring');
    paintFloor(pen);
    if (floor === 5) darken(pen);
  });
}

/** Flagstones before a vermilion rail. */
function paintFloor(pen: CanvasRenderingContext2D): void {
  const top = 560;
  pen.fillStyle = downwards(pen, ramp('e4d8b6 → cbbb92 40 % → a8946a'), top, HEIGHT);
  pen.fillRect(0, top, WIDTH, HEIGHT - top);
  const joints = new Path2D();
  for (let row = 1; row < 8; row++)
    joints.addPath(new Path2D(`M0 ${top + row * row * 6}H${WIDTH}`));
  for (let column = -14; column <= 14; column++) {
    const x = WIDTH / 2 + column * 70;
    joints.addPath(new Path2D(`M${x} ${top}L${WIDTH / 2 + column * 170} ${HEIGHT}`));
  }
  pen.lineWidth = 1.4;
  pen.strokeStyle = 'rgba(122,98,60,0.42)';
  pen.stroke(joints);
  const [posts, rails] = [
    new Path2D(),
    new Path2D(`M0 ${top - 40}H${WIDTH}M0 ${top - 14}H${WIDTH}`),
  ];
  for (let x = 20; x < WIDTH; x += 80) posts.addPath(new Path2D(`M${x} ${top + 4}V${top - 54}`));
  pen.lineCap = 'round';
  for (const [width, colour] of [
    [10, '#2a120c'],
    [7, '#a5392a'],
    [2, '#d8694e'],
  ] as const) {
    pen.lineWidth = width;
    pen.strokeStyle = colour;
    pen.stroke(rails);
    pen.lineWidth = width * 1.4;
    pen.stroke(posts);
  }
  pen.lineCap = 'butt';
}

function darken(pen: CanvasRenderingContext2D): void {
  pen.globalCompositeOperation = 'multiply';
  pen.fillStyle = '#7d8fb4';
  pen.fillRect(0, 0, WIDTH, HEIGHT);
  pen.globalCompositeOperation = 'source-over';
  const moon = [
    [0, '#fffbe6'],
    [0.16, '#fffbe6'],
    [0.18, 'rgba(255,246,214,0.4)'],
    [1, 'rgba(255,246,214,0)'],
  ] as const;
  pen.fillStyle = outwards(pen, moon, 1080, 150, 200);
  pen.fillRect(880, 0, 400, 350);
}
