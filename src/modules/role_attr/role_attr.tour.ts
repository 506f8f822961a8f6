/*
 * Describes a tour of the module's views, each stop naming what should be seen and, where needed,
 * the view it starts from and the node to tap.
 */
import { tour } from '@test/tour/Stop';

export default tour(
  { see: 'ROLE_ATTR_VIEW', tap: 'player_icon_node' },
  { see: 'ROLE_AVATAR_VIEW', from: 'ROLE_ATTR_VIEW', tap: 'portrait' },
  { see: 'ROLE_BUY_AVATAR_VIEW', from: 'ROLE_AVATAR_VIEW', tap: 'buy' },
  { see: 'ROLE_CHANGE_NAME_VIEW', from: 'ROLE_ATTR_VIEW', tap: 'changeNameBtn' },
  { see: 'SETTING_VIEW', from: 'ROLE_ATTR_VIEW', tap: 'systemBtn' },
  { see: 'GIFT_TICKET_VIEW', from: 'ROLE_ATTR_VIEW', tap: 'giftBtn' },
  { tab: 'MOUDLE_MASTER_ATTACK' },
  { see: 'SUPREMACY_READY_VIEW' },
);
