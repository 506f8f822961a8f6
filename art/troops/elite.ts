import { at, inked, line, oval, type Pen, picture, rect, shadowed } from '../brush';
import { inHead, type Look } from '../bust';
import type { Drawing } from '../Drawing';
import { type Country, lookOf } from '../faces';
import { paintPadlock } from '../kit/signs';
import { type FigureOptions, footOf, paintFigure } from '../people/figure';
import { downwards, outwards, ramp } from '../ramp';
import { thingPicture } from '../things/itemPicture';

/** A man of the ranks who stands large. */
export interface Trooper extends Look {
  /** What they wear beside their helmets. */
  crest?: 'feathers';
  /** The item that hangs on the left arm. */
  shield?: string;
}

interface Elite extends Trooper {
  country: Country;
}

/** The elite forces as they are armed. */
export const ELITES: Readonly<Record<string, Elite>> = {
  白耳精兵: {
    country: 'shu',
    ...lookOf('light green mail helm steel cape:white fierce moustache spear'),
    crest: 'feathers',
    shield: '609',
  },
  无当飞军: { country: 'shu', ...lookOf('tan teal mail band stubble bow') },
  陷阵营: {
    country: 'qun',
    ...lookOf('tan black plate lion steel cape:red fierce halberd'),
    shield: '605',
  },
  丹阳锐卒: { country: 'wu', ...lookOf('ruddy red mail bun fierce full glaive') },
  解烦卫: { country: 'wu', ...lookOf('light ochre mail helm cape:red bow') },
  虎豹骑: { country: 'wei', ...lookOf('light blue plate lion cape:purple fierce goatee spear') },
  青州兵: { country: 'wei', ...lookOf('tan purple mail band fierce stubble axe') },
  先登死士: { country: 'qun', ...lookOf('light white mail helm steel bow') },
};

/** White feathers that rise from behind the ears. */
function paintFeathers(pen: Pen) {
  const white = downwards(pen, ramp('ffffff → f2ecdc 50 % → b9b39f'), -82, 4);
  const barbs = 'M3 0C2-24 1-50 3-70M2-20L-6-30M2-38L-6-48M4-20L11-30M4-38L11-48';
  const paintSide = () => {
    for (const [turn, long] of [
      [0.72, 0.82],
      [0.42, 0.96],
      [0.12, 1.06],
    ] as const)
      at(pen, 33, 92, long, () => {
        pen.rotate(turn);
        inked(pen, 'M0 4C-11-18-12-54 3-82C17-56 16-20 6 4Z', white);
        line(pen, barbs, 1.2, 'rgba(110,104,92,0.75)');
      });
    inked(pen, oval(34, 88, 8), '#e0ae55');
  };
  inHead(pen, () => {
    for (const side of [1, -1]) at(pen, 100, 0, side, paintSide);
  });
}

export const paintElite = (pen: Pen, name: string, change: Partial<Elite> = {}) =>
  paintTrooper(pen, { ...ELITES[name]!, ...change });

export function paintTrooper(pen: Pen, look: Trooper, options: FigureOptions = {}) {
  const { crest, shield } = look;
  if (crest) paintFeathers(pen);
  paintFigure(pen, look, { ...options, standing: true });
  if (shield)
    at(pen, -78, 196, 0.48, () =>
      shadowed(
        pen,
        16,
        12,
        () => thingPicture(shield, { quality: 5 }, true)?.paint(pen),
        'rgba(20,10,8,0.4)',
      ),
    );
}

const GROUNDS = {
  shu: ramp('8fbf94 → 3e7152 55 % → 1a2f24'),
  wei: ramp('8fb4dc → 3c5f86 55 % → 182a42'),
  wu: ramp('e09a7c → a23b2c 55 % → 3c130e'),
  qun: ramp('b8b0a4 → 5f5a5c 55 % → 242124'),
};

/** One of them from the chest up, for the list, before the colour of his country. */
export const eliteHead = (name: string, isLocked = false): Drawing =>
  picture(168, 152, (pen) => {
    rect(pen, 0, 0, 168, 152, outwards(pen, GROUNDS[ELITES[name]!.country], 84, 60, 116));
    at(pen, 6, 6, 0.78, () => paintElite(pen, name, { shield: undefined }));
    if (!isLocked) return;
    rect(pen, 0, 0, 168, 152, 'rgba(14,7,5,0.62)');
    paintPadlock(pen, 84, 76, 1.9);
  });

/** What tells the men of a force from one another. */
const SKINS = ['tan', 'light', 'ruddy', 'tan', 'light'] as const;
const BEARDS = [undefined, 'stubble', 'moustache', undefined, 'goatee'] as const;

/** How large the men of each rank are, and how dense the dust before them. */
const RANKS = [
  [0.3, '57'],
  [0.37, '3d'],
  [0.46, '24'],
  [0.58, '00'],
] as const;

/** Men of a force in ranks, the foremost in the middle at 0, 0. */
export function paintForce(pen: Pen, name: string) {
  const foot = footOf(ELITES[name]!);
  const paintMan = (x: number, y: number, scale: number, change: Partial<Elite> = {}) =>
    at(pen, x - 100 * scale, y - foot * scale, scale, () => paintElite(pen, name, change));
  for (const [rank, [scale, dust]] of RANKS.entries()) {
    const [step, y] = [262 * scale, -300 + 306 * scale];
    const paintOne = (x: number, seed: number) =>
      paintMan(x, y, scale, {
        skin: SKINS[seed % 5]!,
        beard: BEARDS[(seed * 3) % 5]!,
        cape: undefined,
      });
    for (let file = Math.ceil(460 / step); file > 0; file--)
      for (const side of [-1, 1])
        paintOne(side * (file * step + 20 * scale), rank * 7 + file * 2 + (side + 1) / 2);
    if (rank < 2) paintOne(0, rank);
    const low = -300 + 330 * scale;
    const haze = ramp(`f0e2bc00 → f0e2bc${dust} 40 % → f0e2bc${dust} 90 % → f0e2bc00`);
    rect(pen, -800, -440, 1600, 440 + low, downwards(pen, haze, -440, low));
  }
  paintMan(0, 0, 0.98);
}
