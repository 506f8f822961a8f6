import { RewardRow } from '@/modules/activity/com/RewardRow';
import { INK, Rich } from '@/theme';

/** Tells below its title how far the player is. */
export default (
  <RewardRow name="epiphany_reward_item" titleY={15}>
    <Rich name="limit" color={INK.sand} x={-232} y={-18} />
  </RewardRow>
);
