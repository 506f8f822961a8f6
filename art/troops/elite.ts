import { HORSES, type HorseLook, paintHorse } from '../beasts/horse';
import { at, inked, line, oval, type Pen, picture, shadowed } from '../brush';
import type { Look } from '../bust';
import type { Drawing } from '../Drawing';
import { lookOf } from '../faces';
import { type FigureOptions, footOf, paintFigure } from '../people/figure';
import { inHead } from '../people/head';
import { downwards, ramp } from '../ramp';
import { thingPicture } from '../things/itemPicture';

/** A man of the ranks who stands large. */
export interface Trooper extends Look {
  /** Decoration of the helmets. */
  crest?: 'feathers';
  /** The item that hangs on the left arm. */
  shield?: string;
}

interface Elite extends Trooper {
  /** Horse behind its rider. */
  horse?: HorseLook;
}

/** The elite forces as they are armed, by the last word in the names of their soldiers' pictures. */
const ELITES: Readonly<Record<string, Elite>> = {
  baier: {
    ...lookOf('light green mail helm steel cape:white fierce moustache spear'),
    crest: 'feathers',
    shield: '609',
  },
  feijun: { ...lookOf('tan teal mail band stubble sword'), shield: '601' },
  xianzhen: {
    ...lookOf('tan black plate lion steel cape:red fierce sword'),
    shield: '605',
  },
  danyang: { ...lookOf('ruddy red mail bun fierce full glaive') },
  jiefan: { ...lookOf('light ochre mail helm cape:red bow') },
  hubao: {
    ...lookOf('light blue plate lion cape:purple fierce goatee spear'),
    horse: { ...HORSES['绝影']!, build: 'usual', harness: 'war', cloth: '#3c5f86' },
  },
  qingzhou: { ...lookOf('tan purple mail band fierce stubble halberd') },
  xiandeng: { ...lookOf('light white mail helm steel bow') },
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

/** Differences between the men of a force. */
const MEN: readonly Partial<Look>[] = [
  { skin: 'tan' },
  { skin: 'light', beard: 'moustache' },
  { skin: 'ruddy', beard: 'stubble' },
];

const lookOfForce = (file: string): Elite => ELITES[file.split('_').at(-1)!]!;

/** Captain with his soles at (200, 540). */
export const captainOf = (file: string): Drawing =>
  picture(540, 560, (pen) => {
    const look = lookOfForce(file);
    const { horse } = look;
    if (horse) at(pen, 200 + 62, 540 - 12, 0.96, () => paintHorse(pen, horse));
    at(pen, 200 - 98, 540 - 0.98 * footOf(look), 0.98, () => paintTrooper(pen, look));
  });

/** Soldier of the ranks with his soles at (100, 314). */
export const manOf = (file: string, which: string): Drawing => ({
  width: 224,
  height: 324,
  density: 1,
  paint(pen) {
    const look = { ...lookOfForce(file), beard: undefined, cape: undefined, ...MEN[Number(which)] };
    at(pen, 100 - 58, 314 - 0.58 * footOf(look), 0.58, () => paintTrooper(pen, look));
  },
});
