import type { List } from '../paint/List';
import { textsOf } from '../paint/tables';
import { BUILDINGS } from '../world/buildings';

const buildings = Object.keys(BUILDINGS);
/** Buildings that open their feature directly, without a panel. */
const DOORS = ['mansion', 'arena', 'pub', 'forest', 'general_stage'];
const withPanel = buildings.filter((name) => !DOORS.includes(name));
/** The ground, in six tiles, and the houses: at rest and pressed. */
const season = ['nc_2_{1,2,3,4,5,6}', 'jz003_1', ...buildings.map((name) => `${name}_{1,2}`)];

/** The main city with its people, and how it looks on the map. */
export default {
  pictures: {
    'images/modules/main_city/spring': season,
    'images/modules/main_city/summer': season,
    'images/modules/main_city/autumn': season,
    'images/modules/main_city/winter': season,
    'images/modules/main_city/shadow': buildings.map((name) => `${name}_3`),
    'images/modules/main_city/build_icon': withPanel.map((name) => `${name}_1`),
    'images/modules/main_city/build_btn': textsOf('MainCityDialog', 'icon')
      .filter((name) => name.startsWith('btn_'))
      .map((name) => `${name}_{1,2}`),
    'ui/scenes/building': ['builder'],
    'ui/scenes/city-buttons': ['light', 'packet', 'adviser'],
    'images/MapBg/AreaIcon': textsOf('CityFacade', 'file'),
    'images/MapBg': ['world', 'help'],
    'images/MenuIcon': ['mail_{1,2,txt}'],
    'images/Recharge': ['d{625,626,627,628,629,630}'],
    'images/modules/res_way': textsOf('Types', 'icon').filter((name) => name.startsWith('way_')),
  },
  clips: [
    'effect/ui/patrol/npc{1,2,3,4}_{up,down,left,right}',
    'effect/ui/{nwg,smsr}_{up,down,left,right}',
    'effect/ui/{QT_005,QT_007,new_mail,nwg,smsr,hb1,hb1out,hb2,hb2out}',
    'effect/ui/loading/LoadNewEff',
    'images/Horses/horse{1,2,3}',
    'images/common/chat',
  ],
  like: {
    // Houses change when snow lies on them, or with the trees beside them.
    'images/modules/main_city/{summer,autumn}': 'images/modules/main_city/spring',
    'effect/ui/new_mail': 'effect/ui/QT267',
    'effect/ui/hb2': 'effect/ui/hb1',
    'effect/ui/hb2out': 'effect/ui/hb1out',
  },
} satisfies List;
