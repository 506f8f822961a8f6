import { at, disc, type Pen, picture, rect } from '../brush';
import { HAIRS, ROBES, SKINS } from '../bust';
import type { Drawing } from '../Drawing';
import { hollow } from '../kit/layers';
import { addShapes, type Colours, paintShape } from '../paintShape';
import { GOLD_INGOT } from '../palette';
import { lighter, mix, outwards, ramp } from '../ramp';
import { CHILDREN } from './childShapes';

addShapes(CHILDREN);

/** What a child looks like. */
export interface Kid {
  girl?: boolean;
  /** Years: up to 4 small, up to 9 half grown, then big. */
  age: number;
  skin?: keyof typeof SKINS;
  robe: keyof typeof ROBES;
  girdle?: keyof typeof ROBES;
  hair?: keyof typeof HAIRS;
  /** How the hair is worn when not as usual at that age. */
  top?: 'sprouts' | 'horns' | 'knot' | 'puffs' | 'loops' | 'braids' | 'tall';
  mood?: 'smile' | 'laugh' | 'recite' | 'firm';
  /** Closes its eyes with joy. */
  glad?: boolean;
}

type Thing = readonly [figure: string, x: number, y: number, scale?: number];

interface Task {
  /** Kneels at a desk; else it stands. */
  desk?: boolean;
  /** How the arms are held, the left one first. */
  arms: string;
  /** What lies on the desk, or stands behind the child. */
  far?: readonly Thing[];
  /** What is held before the body. */
  near?: readonly Thing[];
}

const TASKS = {
  read: {
    desk: true,
    arms: 'hold hold',
    far: [['slips', 100, 90]],
    near: [['held', 100, 62, 0.94]],
  },
  slips: { desk: true, arms: 'rest rest', far: [['slips', 100, 90]] },
  write: {
    desk: true,
    arms: 'rest hold',
    far: [
      ['paper', 104, 90],
      ['brush', 110, 84],
    ],
  },
  go: { desk: true, arms: 'play hold', far: [['go', 100, 90]] },
  qin: { desk: true, arms: 'play play', far: [['qin', 100, 92]] },
  sand: { desk: true, arms: 'play play', near: [['sand', 100, 96, 0.8]] },
  stand: { arms: 'hip hip' },
  sword: { arms: 'hip up', far: [['sword', 191, -16]] },
  flag: { arms: 'hip far', far: [['flag', 178, 40]] },
  staff: { arms: 'hip far', far: [['staff', 178, 46]] },
  stars: { arms: 'hip up', far: [['sphere', 196, 172, 1.1]] },
  pot: { arms: 'hip up', far: [['pot', 204, 172]] },
  spade: {
    arms: 'hip far',
    far: [
      ['spade', 178, 104],
      ['basket', 6, 172],
    ],
  },
  bow: { arms: 'hold hold', near: [['bow', 128, 56]] },
  rattle: { arms: 'hold hip', near: [['drumlet', 76, 44]] },
  drum: {
    arms: 'hold hold',
    near: [
      ['drum', 100, 176, 1.16],
      ['stick', 78, 58, -1],
      ['stick', 122, 58],
    ],
  },
} satisfies Record<string, Task>;
export type Doing = keyof typeof TASKS;
export const isSeated = (doing: Doing) => 'desk' in TASKS[doing];

/** The size and width of the head, which hardly grows, the size of the body, and how boys and girls wear their hair. */
const GROWTH = {
  small: { head: 0.86, wide: 1.04, body: 0.66, boy: 'sprouts', girl: 'sprouts' },
  half: { head: 0.9, wide: 1, body: 0.84, boy: 'horns', girl: 'puffs' },
  big: { head: 0.88, wide: 0.94, body: 1.02, boy: 'knot', girl: 'loops' },
} as const;
const stageOf = ({ age }: Kid) => (age < 5 ? 'small' : age < 10 ? 'half' : 'big');

function coloursOf({ skin = 'fair', robe, girdle = 'red', hair = 'black' }: Kid): Colours {
  const [S, s] = SKINS[skin];
  const [body, dark] = ROBES[robe];
  return {
    S,
    s,
    R: [
      [0, lighter(body, 0.16)],
      [0.5, lighter(body, 0.05)],
      [1, mix(body, dark, 0.7)],
    ],
    r: dark,
    q: mix(dark, '#120a10', 0.3),
    g: [
      [0, lighter(ROBES[girdle][0], 0.12)],
      [1, ROBES[girdle][1]],
    ],
    H: HAIRS[hair],
    h: mix(HAIRS[hair], '#b89a80', 0.45),
    X: '#c8392a',
    a: ramp('d8a566 → e6bd80 60 % → f0cd94'),
    d: ramp('b87a40 → 8a5228'),
    i: GOLD_INGOT.i,
  };
}

/** Paints parts of the head, with its chin at the pen's origin. */
function paintOnHead(pen: Pen, kid: Kid, scale: number, parts: readonly string[]): void {
  const colours = coloursOf(kid);
  pen.save();
  pen.scale(scale * GROWTH[stageOf(kid)].wide, scale);
  pen.translate(-100, -146);
  for (const part of parts) paintShape(pen, `kid.${part}`, colours);
  pen.restore();
}

export function paintKidHead(pen: Pen, kid: Kid, scale = 1): void {
  const { girl, mood = 'smile', glad } = kid;
  const stage = stageOf(kid);
  const top = kid.top ?? GROWTH[stage][girl ? 'girl' : 'boy'];
  const parts = ['ears', 'face', glad ? 'glad' : 'eyes'];
  if (girl && !glad) parts.push('lash');
  parts.push(girl ? 'brow.f' : mood === 'firm' ? 'brow.bold' : 'brow', 'nose', mood);
  parts.push(stage === 'small' ? 'hair.s' : girl ? 'hair.f' : 'hair.m');
  // Loops rise behind the head and are pinned before it
  if (top === 'loops') paintOnHead(pen, kid, scale, [top, ...parts, 'pin']);
  else paintOnHead(pen, kid, scale, [...parts, top]);
  if (girl && stage !== 'big') paintOnHead(pen, kid, scale, ['mark']);
}

/** The hair that falls behind the shoulders. */
function paintBack(pen: Pen, kid: Kid, scale: number): void {
  if (stageOf(kid) !== 'small') paintOnHead(pen, kid, scale, [kid.girl ? 'back' : 'nape']);
}

/** A child at what it does; the origin is the middle of the ground. */
export function paintKid(pen: Pen, kid: Kid, doing: Doing): void {
  const { desk, arms, far, near }: Task = TASKS[doing];
  const { head, body } = GROWTH[stageOf(kid)];
  const colours = coloursOf(kid);
  const paint = (...parts: string[]) => {
    for (const part of parts) paintShape(pen, `kid.${part}`, colours);
  };
  const lay = (things: readonly Thing[] = []) => {
    for (const [figure, x, y, scale] of things)
      paintShape(pen, `do.${figure}`, colours, { x, y, scale: scale ?? 1 });
  };
  const onNeck = (work: () => void) => at(pen, 100, 2, 1 / body, work);

  pen.save();
  pen.scale(body, body);
  pen.translate(-100, desk ? -144 : -174);
  if (desk) paint('mat');
  else {
    at(pen, 108, 172, 1, () => {
      pen.scale(1, 1 / 6);
      disc(pen, 0, 0, 78, 'rgba(29,30,28,0.3)');
    });
    lay(far);
  }
  onNeck(() => paintBack(pen, kid, head));
  if (desk) {
    paint('knee', 'neck', 'torso', 'desk');
    lay(far);
  } else paint(kid.girl ? 'dress' : 'skirt', 'neck', 'torso', 'bow');
  const [left, right] = arms.split(' ');
  paint(`arm.${left}`);
  at(pen, 200, 0, -1, () => paint(`arm.${right}`));
  lay(near);
  onNeck(() => paintKidHead(pen, kid, head));
  pen.restore();
}

const SILKS = {
  girl: ramp('fbe6cf → eab99c 60 % → b8705e'),
  boy: ramp('f3ecd0 → b9cfae 60 % → 5f8f86'),
};

/** The head for a cell, before silk: who is no general yet has no quality. */
export const kidHead = (kid: Kid): Drawing =>
  picture(84, 84, (pen) => {
    pen.clip(hollow({ x: 0, y: 0, width: 84, height: 84 }, 7.6));
    rect(pen, 0, 0, 84, 84, outwards(pen, kid.girl ? SILKS.girl : SILKS.boy, 42, 34, 60));
    pen.translate(42, 70);
    paintBack(pen, kid, 0.54);
    at(pen, -46, 0, 0.46, () => {
      for (const part of ['neck', 'torso']) paintShape(pen, `kid.${part}`, coloursOf(kid));
    });
    pen.translate(0, 2);
    paintKidHead(pen, kid, 0.54);
  });

/** The whole child, 30 above the lower edge. */
export const kidPicture = (kid: Kid, doing: Doing): Drawing =>
  picture(340, 380, (pen) => {
    pen.translate(170, 350);
    paintKid(pen, kid, doing);
  });
