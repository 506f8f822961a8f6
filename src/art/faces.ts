/*
 * Turns short lists of words into looks that a bust can be painted from. A table first learns
 * which trait each word sets; the famous faces are then read through it while the module loads, so
 * the learn calls must come before them. Everybody else gets words drawn by dice from the list of
 * a calling.
 */
import { BUILDS, type Cloth, HAIRS, type Look, METALS, ROBES, SKINS } from './bust';
import { dice } from './dice';
import { CALLINGS, PEOPLE } from './people';

export type Calling = keyof typeof CALLINGS;
export type Country = 'shu' | 'wei' | 'wu' | 'qun';

const ROBES_OF: Record<Country, readonly Cloth[]> = {
  shu: ['green', 'teal'],
  wei: ['blue', 'purple'],
  wu: ['red', 'ochre'],
  qun: ['black', 'white'],
};
const COUNTRIES = Object.keys(ROBES_OF) as Country[];

/** The trait that each word stands for. */
const traits = new Map<string, Partial<Look>>([
  ['woman', { woman: true }],
  ['child', { child: true }],
]);
/**
 * The prefix keeps equal words apart: "red" sets the robe, "cape:red" the cape. A word learnt
 * twice would keep only its last meaning.
 */
function learn<Trait extends keyof Look>(trait: Trait, words: readonly Look[Trait][], before = '') {
  for (const word of words) traits.set(`${before}${word}`, { [trait]: word });
}
const keys = <Key extends string>(table: Record<Key, unknown>) => Object.keys(table) as Key[];
learn('skin', keys(SKINS));
learn('build', keys(BUILDS));
learn('robe', keys(ROBES));
learn('cape', keys(ROBES), 'cape:');
learn('hair', keys(HAIRS), 'hair:');
learn('metal', keys(METALS));
learn('wear', ['robe', 'mail', 'plate', 'mirror']);
learn('head', ['bun', 'guan', 'scholar', 'helm', 'lion', 'crown', 'band', 'plumes']);
learn('head', ['lady', 'flower', 'phoenix', 'tufts']);
learn('brow', ['strong', 'fierce', 'soft']);
learn('beard', ['moustache', 'goatee', 'three', 'long', 'full', 'stubble']);
learn('mark', ['patch', 'scar']);
learn('arm', ['spear', 'snake', 'glaive', 'halberd', 'axe', 'bow']);
learn('hold', ['fan', 'moon', 'sword', 'scroll']);

const PLAIN: Look = { skin: 'light', robe: 'white', wear: 'robe', head: 'bun' };

/**
 * An unknown word throws: in the famous list as soon as the module loads, in a calling only when
 * that word is drawn.
 */
function traitOf(word: string): Partial<Look> {
  const trait = word === '-' ? {} : traits.get(word);
  if (!trait) throw new Error(`No trait of a face is called "${word}"`);
  return trait;
}

/** Reads "tan green mail helm goatee spear". */
function lookOf(words: readonly string[], base = PLAIN): Look {
  return Object.assign({}, base, ...words.map(traitOf));
}

const famous = new Map(
  PEOPLE.trim()
    .split('\n')
    .flatMap((line) => {
      // The cut is at colon and space, so "cape:red" stays whole. All names on a line share one
      // look object, which callers must not change.
      const [names, words] = line.split(': ') as [string, string];
      const look = lookOf(words.split(' '));
      return names.split(' ').map((name) => [name, look] as const);
    }),
);

/** The well-known face of that name, else one that always comes out the same for the same key. */
export function faceOf(
  key: string,
  { name, calling, country }: { name?: string; calling?: Calling; country?: Country } = {},
): Look {
  const known = famous.get(name ?? '') ?? famous.get(key.toLowerCase());
  if (known) return known;
  // All choices come from this one pick, so adding or reordering draws can change the faces people
  // already have.
  const { pick } = dice(name ?? key);
  const base: Look = {
    ...PLAIN,
    robe: pick(ROBES_OF[country ?? pick(COUNTRIES)]),
    build: pick(['slim', 'usual', 'usual', 'broad']),
    cape: pick([undefined, undefined, undefined, 'red', 'purple']),
  };
  const words =
    CALLINGS[calling ?? pick(['warrior', 'warrior', 'strategist', 'archer', 'official'])];
  // "scholar|scholar|guan" holds a word twice to make it likelier. Drawn words override the base,
  // so a lady's colour replaces the robe of her country.
  return lookOf(
    words.split(' ').map((choice) => pick(choice.split('|'))),
    base,
  );
}
