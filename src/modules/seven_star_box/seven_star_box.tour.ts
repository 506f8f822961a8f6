/*
 * Lists the stops of a tour through the star box, the star dial and the views reached from them by
 * a tap.
 */
import { tour } from '@test/tour/Stop';
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';

/**
 * Joins the `see` and `as` of a stop below, so a change there must be repeated here.
 */
const BOX = 'COLORFUL_ACTIVITY_VIEW star box';
const DIAL = 'COLORFUL_ACTIVITY_VIEW star dial';

export default tour(
  { see: 'COLORFUL_ACTIVITY_VIEW', as: 'star box', with: [ACTIVITY_TYPE.SEVENSTAR_BOX] },
  { see: 'SEVENSTAR_GET_KEY_PANEL', from: BOX, tap: 'buyBtn' },
  { see: 'SEVENSTAR_GET_KEY_PANEL', as: 'auto', from: BOX, tap: 'autoOpenBtn' },
  { see: 'SEVENSTAR_CHANGE_VIEW', from: BOX, tap: 'item3' },
  { see: 'SEVENSTAR_SAVE_VIEW', from: BOX, tap: 'saveBtn' },
  { see: 'SEVENSTAR_BOX_DESC_VIEW', from: BOX, tap: 'infoBtn' },
  { see: 'COLORFUL_ACTIVITY_VIEW', as: 'star dial', with: [ACTIVITY_TYPE.SEVENSTAR_SPIN] },
  { see: 'SEVENSTAR_SHOP_VIEW', from: DIAL, tap: 'shopBtn' },
);
