import { tour } from '@test/tour/Stop';

export default tour(
  { see: 'ADJUST_NUM_UI1', with: () => [99, () => {}] },
  { see: 'COMMON_ADJUST_ITEM_NUM_VIEW', with: () => [20, 15, () => {}] },
  { see: 'RES_WAY_VIEW', tap: 'resources/money/add' },
  {
    see: 'MESSAGE_BOX_VIEW',
    from: 'MOUDLE_EQUIP_DELEGATED',
    tap: 'appoint_silver/upLevelNode/ten',
  },
);
