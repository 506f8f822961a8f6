/*
 * Adds one `lady/` picture for each matching row of the `Women` table to the fixed pictures of the
 * formation grounds.
 */
import type { WomanRow } from '@/static_data/WomenJson';
import type { List } from '../paint/List';
import { tables } from '../paint/tables';

/**
 * Compared strictly with a row's `type`, so the table must hold a number there.
 */
const BEAUTY = 0;
/**
 * The cast is unchecked; the rows are expected under the key `Woman`.
 */
const { Woman } = tables.get('Women') as { Woman: Record<string, WomanRow> };
const beauties = Object.values(Woman)
  .filter(({ type }) => type === BEAUTY)
  .map(({ filePath }) => filePath.replace(/^.*\/|\.\w+$/g, ''));

/** The grounds on which generals and confidants are given their places. */
export default {
  pictures: {
    'ui/scenes/formation': [
      '{ground,garden,open,chosen,bond}',
      'closed/{racks,crates,targets,lamps,flowers,jars}',
      'flag/{0,1,2,3,4}',
      ...beauties.map((name) => `lady/${name}`),
    ],
    'images/modules/general/icon': [
      'ui_front_{1,2,3,4,5,6,7}',
      'frame_general_{1,2,3,4,5,6,7}',
      'ui_d_1016_{0,1,2,3,4,5,6}',
    ],
  },
} satisfies List;
