/*
 * Paints a beast of prey seen from the front in the middle of a leap. A record for each kind gives
 * its colours, ears, marks and perhaps stripes, while the limbs, skull, claws and open mouth are
 * shared. The letters A, B and D in the shape texts stand for coat, belly and dark tone, which
 * paintLeap fills in. It works from back to front: hind parts, body with forelegs, claws, and the
 * head last.
 */
import { at, type Pen } from '../brush';
import { type Colours, paintShape } from '../paintShape';
import { paintGroup } from './game';

const SKULL =
  'F A 3 M0-66C36-66 62-46 64-14C66 10 52 26 44 40C36 62 18 76 0 76C-18 76-36 62-44 40C-52 26-66 10-64-14C-62-46-36-66 0-66Z';
const ROAR =
  'F B 0 M0-4C22-4 42 10 42 24C42 36 26 36 0 31C-26 36-42 36-42 24C-42 10-22-4 0-4Z ; F #5c120e 2.6 M-32 28C-14 35 14 35 32 28C36 54 20 73 0 73C-20 73-36 54-32 28Z ; F #d8564a 0 M-15 60C-8 49 8 49 15 60C8 70-8 70-15 60Z ; F #fffbe8 1.4 M-26 30L-19 53L-12 33ZM26 30L19 53L12 33ZM-18 68L-14 55L-7 71ZM18 68L14 55L7 71Z ; F #2a1214 2 M-13 2C-6-1 6-1 13 2L0 17Z ; L #2a1214 2.4 M0 16V31 ; F #ffe04a 2.4 M-46-20C-38-32-20-26-13-8C-28-5-42-8-46-20ZM46-20C38-32 20-26 13-8C28-5 42-8 46-20Z ; C #1a0c08 0 -27 -16 4.6 ; C #1a0c08 0 27 -16 4.6 ; C #fffbe8 0 -28.6 -18 1.5 ; C #fffbe8 0 25.4 -18 1.5 ; L D 6.4 M-52-31L-12-11M52-31L12-11';
const ROUND_EARS =
  'C A 3 -46 -52 21 ; C A 3 46 -52 21 ; C #d99a82 0 -45 -50 11.5 ; C #d99a82 0 45 -50 11.5 ; ';
/**
 * Placed by hand on the ends of the forelegs: both sets begin 28 left of and 22 below the last
 * joint, at -174, 66 for the paw at -146, 44 and at 122, -34 for the one at 150, -56. Move a paw
 * and its claws must follow.
 */
const CLAWS =
  'F #fffbe8 1.8 M-174 66Q-180 88-168 98Q-166 82-160 72ZM-154 74Q-158 96-145 104Q-144 88-138 76ZM-132 72Q-132 92-119 96Q-121 82-118 68ZM122-34Q116-14 127-2Q130-18 135-28ZM142-26Q138-4 150 6Q152-12 157-26ZM164-30Q164-10 177-4Q176-20 179-36Z ; L D 3 M-160 50L-163 66M-142 52L-142 70M-125 48L-121 64M134-52L131-36M151-48L151-30M168-54L171-38';

/**
 * `ears` must end with the separator " ; ", because the skull is appended directly; `marks` must
 * not, and may be empty.
 */
interface Hunter {
  coat: string;
  belly: string;
  dark: string;
  ears: string;
  marks: string;
  stripes?: string;
}

/** Beasts of prey, by the names of their pictures. */
const HUNTERS: Readonly<Record<string, Hunter>> = {
  tiger: {
    coat: '#e08a35',
    belly: '#fbeed2',
    dark: '#3a1a10',
    ears: ROUND_EARS,
    marks:
      'F B 0 M-63 4L-84 14L-64 20L-76 38L-50 38L-44 8ZM63 4L84 14L64 20L76 38L50 38L44 8Z ; L D 5.4 M-18-57H18M-14-46H14M-9-35H9M0-62V-33M-64-16L-50-13M-66-2L-52-1M64-16L50-13M66-2L52-1',
    stripes:
      'L #3a1a10 8 M-60-14L-66 40M-86-8L-90 38M-112 0L-114 44M62-8L70 32M88-34L96 12M114-52L124-8M-54 46L-24 58M54 46L24 58M-58 70L-28 80M58 70L28 80M70 14L84 34M92-8L110-2',
  },
  wolf: {
    coat: '#7d8b92',
    belly: '#e6e9e2',
    dark: '#33434c',
    ears: 'F A 3 M-62-22L-60-98L-12-58ZM62-22L60-98L12-58Z ; F #e8c0a8 0 M-54-36L-54-80L-24-56ZM54-36L54-80L24-56Z ; ',
    marks:
      'F B 0 M-62 0L-88 12L-66 20L-80 42L-48 42L-42 8ZM62 0L88 12L66 20L80 42L48 42L42 8Z ; F D/.7 0 M0-62C14-62 24-50 12-20L0-8L-12-20C-24-50-14-62 0-62Z',
  },
  bear: {
    coat: '#4a3a34',
    belly: '#a78667',
    dark: '#1f1512',
    ears: ROUND_EARS,
    marks: '',
  },
};

/**
 * Paints a beast of prey that leaps at the viewer, with a raised paw; about 360 wide round 0, 0.
 */
export function paintLeap(pen: Pen, kind: string): void {
  // The kind must be a key of HUNTERS: for any other there is no record to take apart, and this
  // line throws.
  const { coat, belly, dark, ears, marks, stripes } = HUNTERS[kind]!;
  const colours: Colours = { A: coat, B: belly, D: dark };
  const hind = ['-40,66,26 -66,100,17 -62,128,17', '40,66,26 66,100,17 62,128,17'];
  paintGroup(pen, ['30,40,9 82,22,8 108,-18,8 100,-58,7', ...hind], { coat, belly }, true);
  // Chains of joints, each as x, y and size. The right paw ends at y -56, the left at y 44, which
  // makes the right one the raised paw.
  const paws = ['-46,16,32 -102,16,27 -146,44,35', '46,16,32 108,-14,27 150,-56,37'];
  paintGroup(pen, ['0,84,44 0,40,58 0,6,62', ...paws], { coat, belly }, false, stripes);
  paintShape(pen, CLAWS, colours);
  // The separator after the marks is added only if there are any, so the bear leaves no empty
  // entry. The head has its own coordinates: its chin at y 76 lands at -38 + 1.16 * 76, about y
  // 50.
  at(pen, 0, -38, 1.16, () =>
    paintShape(pen, `${ears}${SKULL} ; ${marks ? `${marks} ; ` : ''}${ROAR}`, colours),
  );
}
