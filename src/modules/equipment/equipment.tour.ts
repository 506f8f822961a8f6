/*
 * Lists the stops of the tour through the equipment screens. A stop is either a tab or a view; a
 * view can name the tab it is reached from, the buttons to tap in order, or a function that
 * supplies its arguments.
 */
import { tour } from '@test/tour/Stop';

export default tour(
  { tab: 'MOUDLE_EQUIP_INTENSIFY' },
  { tab: 'MOUDLE_EQUIP_REBUILD' },
  {
    see: 'NORMAL_BUILD_VIEW',
    from: 'MOUDLE_EQUIP_REBUILD',
    tap: ['btn_put_equipment', 'btn_rebuild'],
  },
  { tab: 'MOUDLE_STONE_INJECT' },
  { tab: 'MODULE_EQUIP_CAST' },
  { tab: 'MODULE_EQUIP_REFINE' },
  { see: 'REFINE_ATTRS_HELP_VIEW', from: 'MODULE_EQUIP_REFINE', tap: 'btnHelp' },
  { see: 'REFINE_TIP_HEALP_VIEW', from: 'MODULE_EQUIP_REFINE', tap: 'btnTipHelp' },
  { tab: 'MOUDLE_EQUIP_WAR_FLAG' },
  { see: 'EQUIP_FLAG_COMPOSE_VIEW', from: 'MOUDLE_EQUIP_WAR_FLAG', tap: 'btnCompose' },
  {
    see: 'GENERAL_FLAG_INFO_VIEW',
    // Needs a piece of type 11 among the role's equipment; without one the view would be given
    // undefined.
    with: ({ equipment }) => [
      [...equipment.allEquipList.values()].find(({ type }) => type === 11)!,
    ],
  },
  { tab: 'MOUDLE_EQUIP_PRIVATE_WEAPON' },
  {
    see: 'EQUIP_WEAPON_DECOMPOSE',
    from: 'MOUDLE_EQUIP_PRIVATE_WEAPON',
    tap: ['listItem20', 'debrisSp0/got/decomposeBtn'],
  },
  {
    see: 'GENERAL_EX_WEAPON_VIEW',
    from: 'MOUDLE_EQUIP_PRIVATE_WEAPON',
    tap: ['listItem1', 'spNode/light'],
  },
  {
    see: 'EQUIP_WEAPON_REPLACE',
    from: 'MOUDLE_EQUIP_PRIVATE_WEAPON',
    // These arguments stand in for a tap, and the callback does nothing.
    with: () => ['以通用残片代替所缺残片？', 'ExDrawing/0_01', () => {}],
  },
  { tab: 'MOUDLE_SOLO_WEAPON' },
);
