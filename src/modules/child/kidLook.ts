import type { ChildData } from '@/cache/child/ChildData';
import { CHILD_SECTION, CHILD_SEX_TYPE } from '@/core/enum/ChildEnum';
import { type Age, GROWTH, HEAD_HEIGHT, NECK } from './growth';

const KID = 'ui/scenes/kid/';

/** What children do at school; the rows of the table of projects go through them by turns. */
const LESSONS = [
  'read',
  'sword',
  'flag',
  'go',
  'bow',
  'sand',
  'stars',
  'staff',
  'drum',
  'qin',
  'pot',
  'spade',
] as const;
type Lesson = (typeof LESSONS)[number];
/** Whatever else they can be seen at. */
export type Doing = Lesson | 'stand' | 'greet' | 'point' | 'wish' | 'rattle' | 'grip' | 'balance';
export type Mood = 'smile' | 'laugh' | 'recite' | 'firm' | 'glad';

/** What each of a family looks like, by its place. */
const ROBES = {
  girl: ['red', 'pink', 'purple'],
  boy: ['red', 'blue', 'green'],
} as const;
/** Trainings after which a child has grown. */
const YEARS: readonly (readonly [from: number, age: Age])[] = [
  [0, 'small'],
  [20, 'half'],
  [85, 'big'],
];
/** By temper. */
const MOODS: readonly Mood[] = ['smile', 'smile', 'laugh', 'firm', 'smile', 'laugh'];
/** What a child likes best, by its hobby. */
const FAVOURITES: readonly Lesson[] = [
  'read',
  'sword',
  'flag',
  'read',
  'qin',
  'spade',
  'stars',
  'drum',
  'go',
];

/** Who it is, how old, and how it looks at the world. */
export interface KidLook {
  readonly who: string;
  /** A newborn wears a tiger cap. */
  readonly age: 'baby' | Age;
  readonly mood: Mood;
}

/** What a child looks like: like none of its siblings, and older with all that it learns. */
export function lookOf(child: ChildData): KidLook {
  const { pos, sex, characterId } = child;
  const kind = sex === CHILD_SEX_TYPE.FEMALE ? 'girl' : 'boy';
  const robes = ROBES[kind];
  return {
    who: `${kind}_${robes[Math.floor(pos / 2) % robes.length]}`,
    age: ageOf(child),
    mood: MOODS[characterId] ?? 'smile',
  };
}

function ageOf({ section, trainProgress, teacherId, oldOccId }: ChildData): KidLook['age'] {
  if (section >= CHILD_SECTION.SIX) {
    return 'grown';
  }
  // Who has come back to school does not shrink.
  if (oldOccId > 0) {
    return 'big';
  }
  if (section < CHILD_SECTION.TWO || teacherId === 0) {
    return 'baby';
  }
  return YEARS.findLast(([from]) => trainProgress >= from)?.[1] ?? 'small';
}

/** Who has no name yet is called by its place in the family. */
export const nameOf = ({ name, relateName }: ChildData): string => name || relateName;

/** The picture of its head: its own face as long as it is at school, then that of the general who it has become. */
export function portraitOf(child: ChildData): string {
  const { who, age } = lookOf(child);
  return age === 'grown' && child.headFile ? child.headFile : `${KID}portrait/${who}/${age}`;
}

/** The general that a child has become gives its colour; a child at school has none yet. */
export const rankOf = ({ section, quality }: ChildData): number =>
  section >= CHILD_SECTION.SIX ? quality : 0;

export const favouriteOf = ({ hobbyId }: ChildData): Doing => FAVOURITES[hobbyId] ?? 'read';
/** What a project of that id looks like. */
export const lessonOf = (project: number): Lesson => LESSONS[(project - 1) % LESSONS.length];

const SEATED: readonly Doing[] = ['read', 'go', 'qin', 'sand'];
export const isSeated = (doing: Doing): boolean => SEATED.includes(doing);

/** How large its body is, and how high its neck is above the ground. */
export function measure({ age }: KidLook, doing: Doing): { body: number; neck: number } {
  const { body } = GROWTH[age === 'baby' ? 'small' : age];
  return { body, neck: NECK[isSeated(doing) ? 'seated' : 'standing'] * body };
}
export const heightOf = (look: KidLook, doing: Doing): number =>
  measure(look, doing).neck + HEAD_HEIGHT;

/** The layers of a child's figure. */
export function layersOf({ who, age }: KidLook, doing: Doing, mood: Mood) {
  const figure = `${KID}figure/${who}`;
  const hasBack = age !== 'baby' && age !== 'small';
  return {
    back: hasBack ? `${figure}/back/${age}` : '',
    body: `${figure}/body/${doing}`,
    head: `${figure}/head/${age}/${mood}`,
    blink: `${figure}/head/${age}/glad`,
  };
}
