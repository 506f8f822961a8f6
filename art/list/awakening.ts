/*
 * Lists the pictures and the clip for the awakening of children, with names partly derived from
 * game data, so that new stars, phases or encounters extend the list by themselves. Counts include
 * 0, which gives the empty chain a picture too.
 */
import { FULL_MOON, STARS } from '@/modules/child/awake/stars';
import type { List } from '../paint/List';
import { tables } from '../paint/tables';

/**
 * Only the keys are used, each as the name of a picture.
 */
const { SpecialEvt: encounters } = tables.get('SpecialEvt') as { SpecialEvt: object };

/** Names from 0 up to a number. */
const upTo = (count: number) => Array.from({ length: count + 1 }, (_, index) => String(index));

/** Grown children awaken on a lake, under the moon. */
export default {
  pictures: {
    'ui/scenes/awakening': [
      '{lake,spark}',
      'lantern/{1,2,3,4,5}',
      'star/{1,2,3}',
      ...upTo(STARS.length).map((length) => `chain/${length}`),
      ...upTo(FULL_MOON).map((phase) => `moon/${phase}`),
    ],
    'ui/scenes/awakening/met': Object.keys(encounters),
    'images/ChildTrain': ['xl04{8,9}'],
    'images/ResType': ['res_2', 'd910_{1,2,3,4,5,6}'],
  },
  clips: ['images/Child/QT130'],
} satisfies List;
