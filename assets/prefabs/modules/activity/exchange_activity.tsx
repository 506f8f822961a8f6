/*
 * Panel of the exchange activity; its view receives the row that shows costs, rewards and the
 * limit.
 */
import { ActivityPanel } from '@/modules/activity/com/ActivityPanel';
import { ExchangeActivityView } from '@/modules/activity/ExchangeActivityView';
import row from './exchange_reward_item';

export default (
  <ActivityPanel
    name="exchange_activity"
    place="harbour"
    host="ganning"
    gifts="honour"
    says="exchange"
  >
    <ExchangeActivityView preExchangeReward={row} />
  </ActivityPanel>
);
