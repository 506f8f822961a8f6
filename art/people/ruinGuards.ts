/*
 * Turns a text table into painted guards, one for each floor key. The table is parsed once, when
 * the module loads; `guardPicture` then only looks a floor up and returns a drawing that is
 * painted when its `paint` runs. Painting goes in layers whose order matters: the figure first,
 * the material's veil over its pixels next, and burning eyes last, for people only. Guards of one
 * material share the same `Material` object.
 */
import { paintBeast } from '../beasts/game';
import { paintGreatBird } from '../beasts/greatBird';
import { HORSES, paintHorse } from '../beasts/horse';
import { at, glow, oval, type Pen, picture, rect } from '../brush';
import type { Drawing } from '../Drawing';
import { lookOf } from '../faces';
import type { Colours } from '../paintShape';
import { downwards, type Ramp, ramp } from '../ramp';
import { footOf, paintStanding } from './figure';

/** What somebody is made of, or has become down there. */
interface Material {
  /**
   * Reaches people only: a beast, bird or horse takes its tint from the veil alone.
   */
  colours?: Colours;
  /** Lies over the whole figure, from head to soles. */
  veil?: Ramp;
  /** The light of the eyes. */
  eyes?: string;
}

const skin = (light: string, dark: string): Colours => ({ S: light, s: dark });
/**
 * The stops fall at 0, 0.45 and 1, as the outer two have no place of their own.
 */
const METAL = ramp('ffe9a8 → cf9448 45 % → 6b3f1c');

/**
 * Veils carry their opacity in the last two of eight hex digits: for sand, 26 is 38 of 255, about
 * 0.15, at the top, and 73 is about 0.45 at the soles. An opaque veil would hide the figure.
 */
const MATERIALS: Readonly<Record<string, Material>> = {
  flesh: {},
  sand: {
    colours: skin('#e8c184', '#a9743c'),
    veil: ramp('f6d79c26 → d9a45c40 → 8a5a2c73'),
    eyes: '#fff0a0',
  },
  bronze: {
    colours: { ...skin('#8fc9a6', '#3f7f6c'), M: METAL, G: METAL, T: METAL, X: '#a9532c' },
    veil: ramp('6fc0a033 → 2f80744d → 0f3a3a6b'),
    eyes: '#ff9a3c',
  },
  clay: {
    colours: { ...skin('#cf9a72', '#8a5a40'), H: '#6a4634', h: '#8a6248' },
    veil: ramp('e0b08aa6 → b8805699 → 6a4230b3'),
  },
  ghost: {
    colours: skin('#c8e0f0', '#7f9fc0'),
    veil: ramp('a8d8f040 → 5f8fc059 → 1f3a6aa6'),
    eyes: '#8fe8ff',
  },
  ice: { colours: skin('#e8f4fa', '#a8c4d8'), veil: ramp('ffffff4d → b8dcf04d → 5f8fb080') },
  gold: { veil: ramp('fff0b826 → f0b84c33 → 8a4a1c59'), eyes: '#fff0a0' },
  sea: { colours: skin('#7fc8b0', '#3a8078'), veil: ramp('8fe0d01f → 2f8a9a40 → 0f3a5a73') },
  night: { veil: ramp('5a6ac040 → 2a3a7a73 → 0c123099') },
  mercury: {
    colours: { ...skin('#e0e8ec', '#8a98a4'), M: ramp('ffffff → a8b4bc → 4a565e') },
    veil: ramp('ffffff59 → a8b8c473 → 3a4a5899'),
    eyes: '#d8f4ff',
  },
};

const [WIDTH, HEIGHT, SOLES, SCALE] = [290, 372, 358, 0.66];
/**
 * First words that stand for a creature. They must match the branches of `paintGuard`, or a new
 * creature whose material has eyes gets those of a person.
 */
const BEASTS: readonly string[] = ['beast', 'bird', 'horse'];

/** One for each floor, from the gate down: a material, and somebody in the words of `lookOf` or a beast. */
const GUARDS = `
1_1 flesh tan ochre cape:red mail band full scar glaive
1_2 flesh ruddy white cape:blue mail band moustache spear
1_3 flesh tan teal plate helm gold stubble strong
1_4 sand woman tan purple robe plumes moon
1_5 sand broad ochre plate lion full axe
1_6 sand white robe scholar long hair:white fan
1_7 flesh woman light red cape:purple mirror phoenix gold spear
2_1 flesh tan black mail band scar goatee axe
2_2 clay ochre mail bun moustache spear
2_3 bronze teal mail lion fierce halberd
2_4 flesh ruddy black robe plumes full scroll
2_5 bronze beast tiger
2_6 night bird vermilion
2_7 ghost black cape:red plate crown gold long fierce halberd
3_1 flesh beast white_tiger
3_2 flesh fair white cape:blue mail band hair:brown bow
3_3 flesh slim fair white robe bun sword
3_4 flesh fair blue robe guan three hair:white sword
3_5 ice beast bear
3_6 gold beast tiger
3_7 ice woman fair white cape:teal robe phoenix moon
4_1 sea red plate plumes moustache spear
4_2 sea broad red mirror lion full axe
4_3 sea teal mail band full fierce snake
4_4 sea woman pink robe flower fan
4_5 sea broad blue plate helm steel stubble halberd
4_6 flesh beast tortoise
4_7 sea teal cape:ochre mirror crown gold full fierce glaive
5_1 clay ochre mail bun strong spear
5_2 clay ochre plate bun bow
5_3 clay horse
5_4 clay ochre cape:ochre plate guan goatee strong
5_5 mercury white plate helm steel fierce halberd
5_6 ghost purple robe guan fan
5_7 gold black cape:red robe crown gold long fierce sword
`;

interface Guard {
  material: Material;
  words: readonly string[];
}

const guards = new Map<string, Guard>(
  GUARDS.trim()
    .split('\n')
    .map((line) => {
      // "2_5 bronze beast tiger" gives the floor 2_5, the material bronze and the words beast and
      // tiger. Single spaces part the words; a second space would add an empty one.
      const [floor, material, ...words] = line.split(' ');
      return [floor!, { material: MATERIALS[material!]!, words }];
    }),
);

/** Where somebody's eyes burn, in the units of the busts. */
const EYES = { away: 14.8, y: 95.5 };

function paintEyes(pen: Pen, { words }: Guard, light: string): void {
  // The same place as in `paintStanding`
  pen.translate(-108, -footOf(lookOf(words.join(' '))));
  for (const side of [-1, 1]) {
    const x = 100 + side * EYES.away;
    glow(pen, x, EYES.y, 17, 0.9, light);
    pen.fillStyle = '#fff6c8';
    pen.fill(new Path2D(oval(x, EYES.y, 7, 3.2, side * 0.25)));
  }
}

function paintGuard(pen: Pen, { material, words }: Guard): void {
  const [kind, name = ''] = words;
  if (kind === 'beast') paintBeast(pen, name, 1.3, true);
  else if (kind === 'horse') at(pen, 8, 0, 0.62, () => paintHorse(pen, HORSES.踏雪!));
  else if (kind === 'bird') at(pen, 0, -190, 0.82, () => paintGreatBird(pen, 'vermilion'));
  else {
    const { colours } = material;
    paintStanding(pen, lookOf(words.join(' ')), { scale: SCALE, turned: true, colours });
  }
}

/** The guard of a floor, who looks to the left: "2_3" is the third one of the second city. */
export function guardPicture(floor: string): Drawing | undefined {
  const guard = guards.get(floor);
  if (!guard) return undefined;
  const { veil, eyes } = guard.material;
  const paint = (pen: Pen) => {
    at(pen, WIDTH / 2, SOLES, 1, () => paintGuard(pen, guard));
    if (veil) {
      // Tints only pixels that are already painted, so the space round the guard stays clear. The
      // drawing needs a sheet of its own, as anything painted there before would be tinted too.
      pen.globalCompositeOperation = 'source-atop';
      rect(pen, 0, 0, WIDTH, HEIGHT, downwards(pen, veil, 0, SOLES));
      // Back to normal before the eyes, whose glow would otherwise be cut off at the outline of
      // the figure.
      pen.globalCompositeOperation = 'source-over';
    }
    const isPerson = !BEASTS.includes(guard.words[0]!);
    if (eyes && isPerson) {
      // Keeps to the size of the figure, or the eyes would miss the face, and comes after the
      // veil, which would dim them.
      at(pen, WIDTH / 2, SOLES, -SCALE, () => paintEyes(pen, guard, eyes));
    }
  };
  return { ...picture(WIDTH, HEIGHT, paint), density: 1 };
}
