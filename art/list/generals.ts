import type { GeneralRow } from '@/static_data/GeneralJson';
import type { List } from '../paint/List';
import { tables, textsOf } from '../paint/tables';

/** Rows of this type only ever stand against the player. */
const ENEMY = 9;
const { General } = tables.get('General') as { General: Record<string, GeneralRow> };
const icons = Object.values(General)
  .filter(({ type }) => type !== ENEMY)
  .map(({ icon }) => icon.replace('.png', ''));
const people = new Set([...icons, ...textsOf('GeneralSkin', 'icon')]);

/** The window of the generals, and each of them to below his belt. */
export default {
  pictures: {
    'ui/scenes/general': ['valley'],
    'ui/scenes/stats': ['{leader,attack,mental,soldiers}'],
    'images/modules/general/icon': ['icon_equipment{,_1,_2}'],
    // Those whom generals lead with a commission are twice as large.
    'images/Soldier': textsOf('Soldier', 'file').flatMap((file) => [
      file.toLowerCase(),
      `${file.toUpperCase()}_U`,
    ]),
    'ui/scenes/figure': [...people].map((icon) => icon.replace('General/', '')),
  },
} satisfies List;
