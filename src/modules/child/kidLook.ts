import type { ChildData } from '@/cache/child/ChildData';
import { CHILD_SECTION, CHILD_SEX_TYPE } from '@/core/enum/ChildEnum';
import { type Age, GROWTH, HEAD_HEIGHT, NECK } from './growth';

const KID = 'ui/scenes/kid/';

/** Activities at school, through which the project rows cycle. */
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
/** All activities of a child's figure. */
export type Doing = Lesson | 'stand' | 'greet' | 'point' | 'wish' | 'rattle' | 'grip' | 'balance';
export type Mood = 'smile' | 'laugh' | 'recite' | 'firm' | 'glad';

/** Colours of the robes, by the child's number. */
const ROBES = {
  girl: ['red', 'pink', 'purple'],
  boy: ['red', 'blue', 'green'],
} as const;
/** Number of trainings from which a child looks older. */
const YEARS: readonly (readonly [from: number, age: Age])[] = [
  [0, 'small'],
  [20, 'half'],
  [85, 'big'],
];
/** Mood by character. */
const MOODS: readonly Mood[] = ['smile', 'smile', 'laugh', 'firm', 'smile', 'laugh'];
/** Favourite activity by hobby. */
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

/** Looks of a child: who it is, its age and its mood. */
export interface KidLook {
  readonly who: string;
  /** Age; a baby wears a tiger cap. */
  readonly age: 'baby' | Age;
  readonly mood: Mood;
}

/** Looks of a child, which differ from its siblings' and change with its progress. */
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
  // A child back at school keeps its age.
  if (oldOccId > 0) {
    return 'big';
  }
  if (section < CHILD_SECTION.TWO || teacherId === 0) {
    return 'baby';
  }
  return YEARS.findLast(([from]) => trainProgress >= from)?.[1] ?? 'small';
}

/** Name of a child, or its relation before it has one. */
export const nameOf = ({ name, relateName }: ChildData): string => name || relateName;

/** Picture of a child's head: its own face at school, later that of its general. */
export function portraitOf(child: ChildData): string {
  const { who, age } = lookOf(child);
  return age === 'grown' && child.headFile ? child.headFile : `${KID}portrait/${who}/${age}`;
}

/** Quality of the child's general, used for colours; 0 at school. */
export const rankOf = ({ section, quality }: ChildData): number =>
  section >= CHILD_SECTION.SIX ? quality : 0;

export const favouriteOf = ({ hobbyId }: ChildData): Doing => FAVOURITES[hobbyId] ?? 'read';
/** Activity of a project. */
export const lessonOf = (project: number): Lesson => LESSONS[(project - 1) % LESSONS.length];

const SEATED: readonly Doing[] = ['read', 'go', 'qin', 'sand'];
export const isSeated = (doing: Doing): boolean => SEATED.includes(doing);

/** Size of the body, and height of the neck above the ground. */
export function measure({ age }: KidLook, doing: Doing): { body: number; neck: number } {
  const { body } = GROWTH[age === 'baby' ? 'small' : age];
  return { body, neck: NECK[isSeated(doing) ? 'seated' : 'standing'] * body };
}
export const heightOf = (look: KidLook, doing: Doing): number =>
  measure(look, doing).neck + HEAD_HEIGHT;

/** Pictures that make up a child's figure. */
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
