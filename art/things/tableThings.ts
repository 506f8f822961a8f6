import type { Drawing } from '../Drawing';
import type { Subject } from '../Subject';
import { blueprint, lostPiece, thingPicture } from './itemPicture';

interface Found {
  /** A line of `recipes.ts`. */
  id: string;
  quality?: number;
  word?: string;
  made?: Readonly<Record<string, string>>;
  /** Size of a small picture that is larger than others. */
  size?: number;
}

/** Gets what the pattern's groups matched. */
type Finder = (subject: Subject, ...groups: string[]) => Found;

/** The thing, and the colour of its face. */
const STAMPS: Readonly<Record<string, readonly [id: string, face: string]>> = {
  attack: ['attack', 'crimson'],
  defense: ['defence', 'teal'],
  soul: ['soldiers', 'violet'],
};
/** Materials of stamps by level. */
const STAMP_STONES = 'wood stone copper patina silver azure nephrite jade amber gold'.split(' ');
const STONES = ['stoneA', 'stoneB', 'stoneC'];
const GIFTS =
  'rouge roundfan mirror nephrite lute painting goblet moonpearl hairpin twinring inkstone'.split(
    ' ',
  );
const BOOKS = ['411', '405', '406'];

/** Materials by their number; the others are called m and their number. */
const MATERIALS: Readonly<Record<string, string>> = {
  1: 'iron',
  2: 'copper',
  3: 'wood',
  4: 'leather',
  5: 'trade_silk',
  20: 'crystal20',
  32: 'crystal32',
  40: 'shrimp',
  41: 'abalone',
  42: 'goldfish',
  50: 'crystal50',
  51: 'crystal51',
  52: 'crystal52',
  54: 'crystal54',
  60: 'crystal60',
  61: 'crystal61',
  62: 'crystal62',
  88: 'page88',
  89: 'page89',
  90: 'page90',
  91: 'notes91',
  92: 'notes92',
  93: 'notes93',
  // Whatever scroll it may be
  '020': 'scroll',
};

/** Kinds of goods that are things; the others are signs. */
const GOODS: Readonly<Record<string, string>> = {
  10: 'trial',
  11: 'ration',
  15: 'gem',
  16: 'orangejade',
  17: 'hay',
  25: 'plan',
  26: 'bun',
  27: 'meat',
  28: 'wine',
  29: 'attack',
  30: 'defence',
  31: 'soldiers',
  32: 'trade_wood',
  34: 'iron',
  35: 'fish',
  36: 'reward',
  38: 'trade_silk',
  39: 'moonpearl',
  40: 'twinring',
  41: 'censer',
  42: 'token',
  50: 'stoneA',
  53: 'm72',
  59: 'crystal61',
  61: 'plan',
  67: 'lotus',
  68: 'herb',
  73: 'page88',
  74: 'notes92',
  77: 'crystal54',
  79: 'tally',
  81: 'emperorseal',
};

/** The first pattern that matches a picture's path below "images/" tells what it shows. */
const FINDERS: readonly (readonly [RegExp, Finder])[] = [
  [/^Item\/token_\d+$/, ({ name = '将' }) => ({ id: 'token', quality: 6, word: name[0] })],
  [/^Medal\/medal_(\d+)$/, (_, id) => ({ id: `seal${id}`, quality: 5, size: 132 })],
  [
    /^Item\/etched_(\w+)_(\d)_(\d+)$/,
    (_, kind, type, level) => {
      const [id, face] = STAMPS[kind!] ?? STAMPS['attack']!;
      const made = { body: STAMP_STONES[Number(level) - 1] ?? 'gold', crimson: face, strap: face };
      const quality = Math.ceil(Number(level) * 0.7);
      return { id, quality, made: type === '2' ? { ...made, cream: 'gold' } : made };
    },
  ],
  [/^Item\/stone_(\d+)$/, (_, id) => ({ id: STONES[Math.floor(Number(id) / 10)] ?? 'stoneA' })],
  [/^material\/\w+_(\d+)$/, (_, id) => ({ id: MATERIALS[id!] ?? `m${id}` })],
  [/^Item\/famous_\w+_(\d+)$/, (_, id) => ({ id: GIFTS[Number(id) - 1] ?? 'rouge', quality: 6 })],
  [/^Item\/(trade_\w+)$/, (_, id) => ({ id: id!, quality: 5 })],
  [/^Item\/\w+_(\d+)$/, (_, id) => ({ id: id! })],
  [/^ExWeapon\/(\d+)$/, (_, id) => ({ id: `x${id}`, quality: 7 })],
  [/^MilitaryBook\/book_(\d)$/, (_, id) => ({ id: BOOKS[Number(id) - 1] ?? '401', quality: 7 })],
  [/^common\/icon\/res_(\d+)$/, (_, id) => ({ id: GOODS[id!] ?? '', quality: 5 })],
];

/** The drawings of named weapons, and the pieces that they are put together from. */
const BLUEPRINT = /^ExDrawing\/(\d+)(?:_0(\d)(_1)?)?$/;

/** The thing that a table's picture shows, if it is one. */
export function tableThing(path: string, subject: Subject, isLarge = false): Drawing | undefined {
  const [, weapon, piece, isLost] = BLUEPRINT.exec(path) ?? [];
  if (weapon) return isLost ? lostPiece : blueprint(`x${weapon}`, Number(piece ?? 0));
  for (const [pattern, find] of FINDERS) {
    const match = pattern.exec(path);
    if (match) {
      const found = find(subject, ...match.slice(1));
      const { id, quality = subject.qualityType ?? 3, size, ...rest } = found;
      const made = { quality: Math.min(quality, 9), ...rest };
      return thingPicture(id, made, isLarge, isLarge ? undefined : size);
    }
  }
  return undefined;
}
