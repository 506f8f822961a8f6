/*
 * Names the school's pictures as folders mapped to patterns, in which braces list alternatives.
 * `KIDS` drives both the portraits and one figure folder per child, so a new name there brings
 * both. The pairs under `like` are written by hand and don't follow `KIDS`.
 */
import type { List } from '../paint/List';

/**
 * Each name starts a portrait path and ends a figure folder: `boy_red` gives `boy_red/baby` and
 * `ui/scenes/kid/figure/boy_red`.
 */
const KIDS = ['girl_red', 'girl_pink', 'girl_purple', 'boy_red', 'boy_blue', 'boy_green'];
/** Activities of children at school and elsewhere. */
const LESSONS = 'read,sword,flag,go,bow,sand,stars,staff,drum,qin,pot,spade';
/**
 * Bare commas, no braces: joined to `LESSONS` inside one pair, they make 12 + 6 = 18 bodies per
 * child.
 */
const DOINGS = 'stand,greet,point,wish,rattle,balance';

/** The school of the player's children. */
export default {
  pictures: {
    // Portraits of a boy and a girl whose later looks are not decided.
    'images/General': ['SJ003', 'SJ004'],
    'images/Child': ['ui_a_3057_1', 'ui_d_30{25,27,28,29}', 'CJ_10{1,2,3,4,5,6,7,8,9}'],
    'ui/scenes/school': ['yard'],
    'ui/scenes/child_birth': ['lock'],
    'ui/scenes/child_teacher': ['toy/{mill,haws,rattle}', 'mirror/{back,shine}'],
    'ui/scenes/child_step': ['{study,wake,practice,purple}'],
    'ui/scenes/boards': ['groundRing/full'],
    'ui/scenes/kid/portrait': KIDS.map((who) => `${who}/{baby,small,half,big,grown}`),
    ...Object.fromEntries(
      KIDS.map((who) => [
        `ui/scenes/kid/figure/${who}`,
        [
          `body/{${LESSONS},${DOINGS}}`,
          'head/{baby,small,half,big,grown}/{smile,laugh,recite,firm,glad}',
          'back/{half,big,grown}',
        ],
      ]),
    ),
  },
  clips: ['images/Child/QT1{30,88}'],
  like: {
    'images/Child/QT188': 'images/Child/QT130',
    'ui/scenes/kid/figure/girl_{pink,purple}': 'ui/scenes/kid/figure/girl_red',
    'ui/scenes/kid/figure/boy_green': 'ui/scenes/kid/figure/boy_red',
  },
} satisfies List;
