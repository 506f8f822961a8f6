/*
 * A plain reward row under the name of this prefab.
 */
import { RewardRow } from '@/modules/activity/com/RewardRow';

export default <RewardRow name="common_activity_reward_item_ui" />;
