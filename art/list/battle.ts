import type { List } from '../paint/List';
import { textsOf } from '../paint/tables';
import { PEOPLE } from '../people/famous';

/** The generals who stand large among their men, by their names in letters. */
const famousNames = PEOPLE.trim()
  .split('\n')
  .flatMap((line) => line.split(/[ :]/)[1] ?? []);

/** Those who fight, and what their blows look like. */
export default {
  pictures: {
    'ui/scenes/battle': [
      'flag/{left,right}/{0,1,2}',
      '{plate,plateRim,plain,strengthWell,muster}',
      '{strength,stroke}/{left,right}',
      'sign/{effects,plain}',
      'speed/{1,2}',
      ...textsOf('Types', 'buffIcon').map((name) => `buff/${name}`),
    ],
    'ui/scenes/result': ['{field,men,stroke}/{won,lost}', 'band'],
    'ui/scenes/hero': famousNames,
    'images/power_up': ['{武将,强化,科技,士兵,宴请,将魂,军印}'],
    'images/battle_bg': [
      '{spring,summer,autumn,winter,field,city,river,pass,mountain,desert,camp,night}',
    ],
  },
  clips: [
    ...textsOf('BattleSoldier', 'filename').map((name) => `effect/battle/army/${name}`),
    ...textsOf('TxCfg', 'name').map((name) => `effect/battle/effect/${name}`),
  ],
} satisfies List;
