import { paintBeast, paintFallen, paintPheasant, type Stride } from '../beasts/game';
import { paintLeap } from '../beasts/leap';
import { type Pen, picture } from '../brush';
import type { Drawing } from '../Drawing';

const STEPS = 6;
/**
 * Largest angle of the legs under the trunk, and the delay of the far ones as a share of a leap.
 */
const SWING = 52;
const LAG = 0.11;
/** The field of an animal at its own size; its feet are at 150, 200. */
const FIELD = [300, 250] as const;
const FEET = [150, 200] as const;
/** Beasts of prey that turn on the hunter. */
const LEAPERS = ['wolf', 'bear', 'tiger'];
const LEAP = 400;

/** Pixels for each of the design: how large an animal is seen at most. */
const DENSITY: Readonly<Record<string, number>> = { tiger: 1.6, rabbit: 1.6, bear: 1.5 };
const USUAL_DENSITY = 1.4;

const gathered = (moment: number) => (SWING / 2) * (1 - Math.cos(moment * 2 * Math.PI));

function strideAt(moment: number): Stride {
  return [
    gathered(moment - LAG),
    gathered(moment - 1.6 * LAG),
    gathered(moment),
    gathered(moment - 0.6 * LAG),
  ];
}

function paintRun(pen: Pen, kind: string, moment: number): void {
  pen.translate(...FEET);
  if (kind === 'pheasant') paintPheasant(pen, 1, false, 0.3 + 0.7 * Math.cos(moment * 2 * Math.PI));
  else paintBeast(pen, kind, 1, false, strideAt(moment));
}

/** Struck: it rears and turns pale for a moment. */
function paintStruck(pen: Pen, kind: string): void {
  pen.save();
  pen.translate(FEET[0], FEET[1] - 20);
  pen.rotate(-0.17);
  pen.translate(-FEET[0], 20 - FEET[1]);
  paintRun(pen, kind, 0.35);
  pen.restore();
  pen.globalCompositeOperation = 'source-atop';
  pen.fillStyle = 'rgba(255,250,232,0.5)';
  pen.fillRect(0, 0, ...FIELD);
}

/** An animal of the hunting ground, running to the right, and how it is struck and leaps. */
export function quarry(kind: string): Record<string, Drawing> {
  const density = DENSITY[kind] ?? USUAL_DENSITY;
  const seen = (paint: (pen: Pen) => void) => ({ ...picture(...FIELD, paint), density });
  const steps = Array.from({ length: STEPS }, (_, step) => [
    `move_${step}`,
    seen((pen) => paintRun(pen, kind, step / STEPS)),
  ]);
  return {
    ...Object.fromEntries(steps),
    hit: seen((pen) => paintStruck(pen, kind)),
    dead: seen((pen) => {
      pen.translate(...FEET);
      if (kind === 'pheasant') paintPheasant(pen, 1, false, 0.3);
      else paintFallen(pen, kind);
    }),
    ...(LEAPERS.includes(kind) && {
      leap: {
        ...picture(LEAP, LEAP, (pen) => {
          pen.translate(LEAP / 2, LEAP / 2);
          paintLeap(pen, kind);
        }),
        density: 1.5,
      },
    }),
  };
}
