/*
 * Lists the stops of a tour through the edict: its view as entered from the main city, three
 * further states of that view under their own names, and two views opened from it.
 */
import { tour } from '@test/tour/Stop';

export default tour(
  { see: 'EMPEROR_EDICT_VIEW', from: 'MAIN_CITY_VIEW', tap: 'btnEmperorEdict' },
  { see: 'EMPEROR_EDICT_VIEW', as: 'tasks', from: 'EMPEROR_EDICT_VIEW', tap: 'btn_group/btn_1' },
  {
    see: 'EMPEROR_EDICT_VIEW',
    as: 'orders',
    from: 'EMPEROR_EDICT_VIEW',
    tap: ['btn_group/btn_2', 'tog_useorder'],
  },
  { see: 'EMPEROR_EDICT_VIEW', as: 'buy', from: 'EMPEROR_EDICT_VIEW', tap: 'btn_buy_level' },
  { see: 'EMPEROR_EDICT_PREVIEW_VIEW', from: 'EMPEROR_EDICT_VIEW', tap: 'btn_preview' },
  { see: 'EMPEROR_EDICT_ADVANCE_VIEW', from: 'EMPEROR_EDICT_VIEW', tap: 'btn_advance' },
);
