/*
 * Sorts the rows of the `Women` table into picture folders by their type and icon type. `filesOf`
 * does the choosing, and its bare file names are then put behind prefixes such as `head/` or
 * `bride/`. Ladies outside the terrace go to `images/Beauty`, while terrace rows become clips.
 */
import { CONFIDANT_ICON_TYPE, CONFIDANT_NPC_TYPE } from '@/core/enum/ConfidantEnum';
import type { WomanRow } from '@/static_data/WomenJson';
import type { List } from '../paint/List';
import { tables } from '../paint/tables';

const { Woman } = tables.get('Women') as { Woman: Record<string, WomanRow> };
/**
 * Strips the folders and the extension, so `a/b/c_1.png` becomes `c_1`. Rows that share a file
 * give the name twice.
 */
const filesOf = (isWanted: (row: WomanRow) => boolean) =>
  Object.values(Woman)
    .filter(isWanted)
    .map(({ filePath }) => filePath.replace(/^.*\/|\.\w+$/g, ''));

const isLady = ({ type }: WomanRow) => type === CONFIDANT_NPC_TYPE.BEAUTY;
/**
 * Looks at the icon type alone, so the clips also take in a matching row that is no lady.
 */
const isOfTerrace = ({ iconType }: WomanRow) => iconType === CONFIDANT_ICON_TYPE.TYPE_3;
/**
 * Shared with the mansion, which lists its wives from it: a changed filter alters the pictures of
 * both places.
 */
export const ladies = filesOf(isLady);

/** The confidants' pavilion, and the bridge on which one meets people. */
export default {
  pictures: {
    'ui/scenes/confidant': [
      '{pond,lights,pavilion,curtain,firefly,heart,petal}',
      'lotus/{0,1,2,3,4,5,6,7,8,9}',
      ...ladies.map((file) => `head/${file}`),
    ],
    'ui/scenes/confidant/face': ladies.flatMap((file) => [`${file}/blink`, `${file}/joy`]),
    'ui/scenes/confidant_search': [
      '{bridge,terrace,eaves,drops,sign}',
      'falling/{rain,petals,leaves,snow,light}',
      'umbrella/{red,ochre,teal,plum,blue}',
      'umbrella/{red,ochre,teal,plum,blue}/outside',
    ],
    'ui/scenes/confidant_search/person': filesOf(() => true),
    'ui/scenes/wife': ['{home,prank,stool}', '{painter,helper}/{boy,girl}'],
    'ui/scenes/child_birth': ['{room,cradle}', 'baby/{boy,girl}'],
    'ui/scenes/wedding': [
      'chamber/{wedding,evening}',
      '{joy,rod,glint}',
      ...ladies.flatMap((file) => [`bride/${file}`, `expecting/${file}`]),
    ],
    'images/Beauty': filesOf((row) => isLady(row) && !isOfTerrace(row)),
    'images/General': ['midwife', 'teacher', 'WJ392'],
    'images/ConfidantScene': ['scene_{1,2,3,4,5}'],
    'images/ConfidantScene/tongQue': [
      'ui_d_1016_{1,2,3,4,5,6}',
      '{ui_a_1024,ui_d_1008}_{1,2,3,4,5,6,8}',
    ],
  },
  clips: [
    'effect/ui/confidant/{veil,ax}',
    ...filesOf(isOfTerrace).map((file) => `anim/module/confidant/${file}`),
  ],
} satisfies List;
