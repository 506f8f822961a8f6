import type { List } from '../paint/List';
import { textsOf } from '../paint/tables';

/** Picture paths such as "ExWeapon/007/0"; 000 stands for any weapon. */
const weapons = ['ExWeapon/000/0', ...textsOf('ExclusiveWeapon', 'movie')];
const numbers = weapons.map((path) => path.split('/')[1]!);

/** The generals' own weapons, each large in a file of its own, and where they are looked at and drawn. */
export default {
  pictures: {
    'ui/scenes/weapon': ['{hall,desk,beam}'],
    'images/ExWeapon': numbers.map((number) => `${number}/{1,2,3,4}`),
    'images/ExclusiveWeaponName': numbers.slice(1).map((number) => `d1131_${Number(number)}`),
    'images/ExDrawing': textsOf('ExclusiveWeaponDrawing', 'icon')
      .filter((icon) => !icon.includes('_'))
      .map((icon) => `${icon.split('/')[1]}_01_1`),
  },
  clips: weapons.map((path) => `images/${path}`),
} satisfies List;
