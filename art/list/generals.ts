import { SoldierType } from '@/core/enum/ServerRetEnum';
import type { GeneralRow } from '@/static_data/GeneralJson';
import type { SoldierRow } from '@/static_data/SoldierJson';
import type { List } from '../paint/List';
import { tables, textsOf } from '../paint/tables';

/** Rows of this type only ever stand against the player. */
const ENEMY = 9;
const { General } = tables.get('General') as { General: Record<string, GeneralRow> };
const icons = Object.values(General)
  .filter(({ type }) => type !== ENEMY)
  .map(({ icon }) => icon.replace('.png', ''));
/** Soldiers whom a general can lead, and their skins. */
const { Soldier } = tables.get('Soldier') as { Soldier: Record<string, SoldierRow> };
const led = Object.values(Soldier).filter(({ type }) => type <= 5);
const skins = led.filter(({ isSkin }) => isSkin > 0 && isSkin !== SoldierType.SOLDIER_TROOPS);
const people = new Set([...icons, ...textsOf('GeneralSkin', 'icon')]);

/** The window of the generals, and each of them to below his belt. */
export default {
  pictures: {
    'ui/scenes/general': ['valley'],
    'ui/scenes/muster': ['ground'],
    'ui/scenes/stats': ['{leader,attack,mental,soldiers}'],
    'images/modules/general/icon': ['icon_equipment{,_1,_2}'],
    'images/Soldier': [
      ...textsOf('Soldier', 'file'),
      ...led.map(({ file }) => `yt${file.slice(2)}`),
      ...skins.map(({ file }) => `mz${file.slice(2)}`),
      // Elite forces, and the soldiers whom they can accompany.
      ...Object.values(Soldier)
        .filter(({ level, isSkin }) => level >= 4 || isSkin === SoldierType.SOLDIER_TROOPS)
        .map(({ file }) => `${file.toUpperCase()}_U`),
    ],
    'ui/scenes/figure': [...people].map((icon) => icon.replace('General/', '')),
  },
  // The main city needs only a few of these faces.
  edges: { 'images/General': 720 },
} satisfies List;
