import type { List } from '../paint/List';
import { tables, textsOf } from '../paint/tables';
import generals from './generals';

const known = new Set(generals.pictures['ui/scenes/figure']);
/** Enemies on the campaign's maps that are not among the players' generals. */
const foes = [...tables.keys()]
  .filter((name) => /^(?:instance|elite)\//.test(name))
  .flatMap((name) => textsOf(name, 'headIcon', 'GeneralIcon'))
  .map((icon) => icon.replace('General/', ''))
  .filter((name) => !known.has(name));

/** Bosses and guards, who stand over a battle that they have won. */
const BOSSES = ['boss_{chiyou,xingtian,jiuying,1,3}', 'guard_{1,2,3,5}'];

/** The field before a fight, and the board on which the player places his generals there. */
export default {
  pictures: {
    'ui/scenes/prefight': [
      'place/{ours,theirs}/{open,closed}/{1,2,3,4,5,6,7,8,9}',
      'arrow/{left,right}',
      'rank/{1,2,3,4,5,6,7,8,9,10}',
      '{land,sun,ground,dust}',
    ],
    'ui/scenes/foe': [...new Set(foes), ...BOSSES],
    'images/ResType': [
      ...textsOf('Types', 'buffIcon').map((name) => name.toUpperCase()),
      // Goods for sold items
      'res_{1,16}',
    ],
  },
} satisfies List;
