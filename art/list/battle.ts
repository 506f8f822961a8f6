import type { List } from '../paint/List';
import { textsOf } from '../paint/tables';

/** Pictures of fighters and their blows. */
export default {
  pictures: {
    'ui/scenes/battle': [
      'flag/{left,right}/{0,1,2}',
      '{plain,strengthWell,muster}',
      '{ring,plate,strength,stroke}/{left,right}',
      'sign/{effects,plain}',
      'speed/{1,2}',
      ...textsOf('Types', 'buffIcon').map((name) => `buff/${name}`),
    ],
    'ui/scenes/result': ['{field,men,stroke,trophy}/{won,lost}', 'band', 'rank'],
    'images/power_up': ['{武将,强化,科技,士兵,宴请,将魂,军印,心得,兵书,红颜,战马}'],
    'images/battle_bg': [
      '{spring,summer,autumn,winter,desert,demon}',
      '{river,pass,city,camp,mountain,field}_{spring,summer,autumn,winter}',
    ],
  },
  clips: [
    ...textsOf('BattleSoldier', 'filename').map((name) => `effect/battle/army/${name}`),
    ...textsOf('TxCfg', 'name').map((name) => `effect/battle/effect/${name}`),
  ],
  like: {
    'effect/battle/effect/{FIREARROW,FIREARROW_3}': 'effect/battle/effect/FIRE',
    'effect/battle/effect/{KNIVES,KNIVES_3}': 'effect/battle/effect/CLASH',
    'effect/battle/effect/{FIREARROW,KNIVES,STONES,TALISMAN}_1': 'effect/battle/effect/ARROWS_1',
    'effect/battle/effect/STONES_3': 'effect/battle/effect/STONES',
    'effect/battle/effect/TALISMAN_3': 'effect/battle/effect/TALISMAN',
  },
} satisfies List;
