/*
 * Lists the stops of a tour: the equipment tab, the views that taps open from there, and the flag
 * filter, which is given its values directly.
 */
import { tour } from '@test/tour/Stop';

export default tour(
  { tab: 'MOUDLE_GENERAL_EQUIPMENT' },
  { see: 'GENERAL_EQUIP_DETAIL_VIEW', from: 'MOUDLE_GENERAL_EQUIPMENT', tap: 'btnDetail' },
  { see: 'GENERAL_EXCHANGE_VIEW', from: 'MOUDLE_GENERAL_EQUIPMENT', tap: 'btnExchange' },
  {
    see: 'GENERAL_EQUIPMENT_INTENSIFY_VIEW',
    from: 'MOUDLE_GENERAL_EQUIPMENT',
    tap: ['btnEquip', 'btnIntensify'],
  },
  { see: 'GENERAL_LOCK_VIEW', from: 'MOUDLE_GENERAL_EQUIPMENT', tap: 'lockNode' },
  { see: 'GENERAL_FLAG_FILTER_VIEW', with: [{ attrType: 0, soldierType: 2 }] },
);
