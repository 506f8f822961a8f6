/*
 * Panel of the epiphany activity; its view receives the reward row that also shows the player's
 * progress.
 */
import { ActivityPanel } from '@/modules/activity/com/ActivityPanel';
import { EpiphanyActivityView } from '@/modules/activity/EpiphanyActivityView';
import row from './epiphany_reward_item';

export default (
  <ActivityPanel name="epiphany_activity" place="grove" host="zuoci" gifts="few" says="epiphany">
    <EpiphanyActivityView epiphanyReward={row} />
  </ActivityPanel>
);
