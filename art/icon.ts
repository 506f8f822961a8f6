import type { Drawing } from './Drawing';
import { dice } from './dice';
import { type Glyph, isGlyph, paintGlyph } from './glyph';
import { GOODS, ICONS, TINTS } from './icons';
import { paintShape } from './paintShape';
import {
  GOLD_ICON,
  GOLD_INGOT,
  MATERIAL,
  type Material,
  QUALITY,
  QUALITY_GROUND,
  SILVER_INGOT,
} from './palette';
import { darker, downwards, lighter, outwards } from './ramp';

export interface Icon {
  glyph: Glyph | 'ingot';
  material: Material;
}

/** Pairs every word of a list with what its line begins with. */
function wordsOf<T>(list: string, read: (head: string) => T): Map<string, T> {
  const words = new Map<string, T>();
  for (const line of list.trim().split('\n')) {
    const [head, tail] = line.split(': ') as [string, string];
    for (const word of tail.split(' ')) words.set(word, read(head));
  }
  return words;
}

const isMaterial = (name: string): name is Material => Object.hasOwn(MATERIAL, name);

const icons = wordsOf(ICONS, (head): Icon => {
  const [glyph = '', material = ''] = head.split(' ');
  if (!(glyph === 'ingot' || isGlyph(glyph)) || !isMaterial(material)) {
    throw new Error(`There is no icon "${head}"`);
  }
  return { glyph, material };
});
/** Words for which there is an icon. */
export const iconWords: readonly string[] = [...icons.keys()];

const tints = wordsOf(TINTS, (head) => (isMaterial(head) ? head : 'steel'));

interface Found<T> {
  meaning: T;
  start: number;
}

/** The word that stands last in a text; of those that end together the longest. */
function lastWord<T>(text: string, words: Map<string, T>): Found<T> | undefined {
  let found: Found<T> | undefined;
  let foundEnd = 0;
  for (const [word, meaning] of words) {
    const start = /\w/.test(word) ? wholeWord(text, word) : text.lastIndexOf(word);
    const end = start + word.length;
    if (start < 0 || end < foundEnd || (end === foundEnd && start > found!.start)) continue;
    found = { meaning, start };
    foundEnd = end;
  }
  return found;
}

/** Position of a whole word in a text with "_" between words, such as "famous_wine_2". */
function wholeWord(text: string, word: string): number {
  const start = text.lastIndexOf(word);
  const isApart =
    !/[a-z]/.test(text[start - 1] ?? '') && !/[a-z]/.test(text[start + word.length] ?? '');
  return isApart ? start : -1;
}

/** Finds what a thing is and what it is made of in its name or, failing that, in its path. */
export function findIcon(...texts: readonly (string | undefined)[]): Icon | undefined {
  for (const text of texts) {
    const found = text && lastWord(text, icons);
    if (!found) continue;
    const { glyph, material } = found.meaning;
    const tint = glyph === 'ingot' ? undefined : lastWord(text.slice(0, found.start), tints);
    return { glyph, material: tint?.meaning ?? material };
  }
  return undefined;
}

/** The icon of a kind of goods. */
export const goodsIcon = (kind: number) => findIcon(GOODS[kind]);

/**
 * Random icon out of several words, for things that no word describes; the same key gives the same
 * icon.
 */
export function someIcon(key: string, words: string): Icon {
  const { pick } = dice(key);
  const { glyph } = findIcon(pick(words.split(' ')))!;
  return { glyph, material: pick(['bronze', 'gold', 'jade', 'blue', 'red', 'gem']) };
}

const SIZE = 96;

/** Signs in cells leave as much room as the things beside them. */
const MARGIN = 0.09 * SIZE;

/** An item's icon without a ground. */
export function iconPicture({ glyph, material }: Icon): Drawing {
  return {
    width: SIZE,
    height: SIZE,
    paint(pen) {
      pen.translate(MARGIN, MARGIN);
      pen.scale(1 - (2 * MARGIN) / SIZE, 1 - (2 * MARGIN) / SIZE);
      if (glyph !== 'ingot') return paintGlyph(pen, glyph, SIZE, MATERIAL[material]);
      const colours = material === 'gold' ? GOLD_INGOT : SILVER_INGOT;
      paintShape(pen, 'ingot', colours, { x: 2, y: 3, scale: 1.44 });
    },
  };
}

/** A golden sign, for menus and activities. */
export function signPicture({ glyph }: Icon): Drawing {
  if (glyph === 'ingot') return iconPicture({ glyph, material: 'gold' });
  return {
    width: SIZE,
    height: SIZE,
    paint: (pen) => paintGlyph(pen, glyph, SIZE, GOLD_ICON),
  };
}

/** The quality whose colours suit a material. */
const SUITS: Record<Material, number> = {
  steel: 1,
  blue: 2,
  jade: 3,
  gold: 4,
  red: 5,
  gem: 6,
  bronze: 7,
  wood: 7,
  paper: 4,
};

/** A golden sign on a round, coloured plaque: skills. */
export function plaquePicture(icon: Icon): Drawing {
  const sign = signPicture(icon);
  const suit = SUITS[icon.material];
  const colour = QUALITY[suit]!;
  return {
    width: SIZE,
    height: SIZE,
    paint(pen) {
      const disc = (radius: number, fill: string | CanvasGradient) => {
        pen.fillStyle = fill;
        pen.beginPath();
        pen.arc(SIZE / 2, SIZE / 2, radius, 0, Math.PI * 2);
        pen.fill();
      };
      const rim = [
        [0, lighter(colour, 0.55)],
        [0.35, colour],
        [0.8, darker(colour, 0.4)],
        [1, colour],
      ] as const;
      disc(47, '#0d0605');
      disc(45, downwards(pen, rim, 3, 93));
      disc(39, '#160c0a');
      disc(37, outwards(pen, QUALITY_GROUND[suit]!, SIZE / 2, 38, 44));
      pen.translate(SIZE * 0.18, SIZE * 0.18);
      pen.scale(0.64, 0.64);
      sign.paint(pen);
    },
  };
}
