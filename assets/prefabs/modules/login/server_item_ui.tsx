/*
 * Wraps ServerItem as a prefab of its own for lists to repeat.
 */
import { ServerItem } from '@/modules/login/ServerItem';

export default <ServerItem name="server_item_ui" />;
