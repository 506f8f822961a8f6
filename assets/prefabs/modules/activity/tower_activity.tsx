/*
 * Panel of the tower activity; its view takes no prefab from here.
 */
import { ActivityPanel } from '@/modules/activity/com/ActivityPanel';
import { TowerActivityView } from '@/modules/activity/TowerActivityView';

export default (
  <ActivityPanel name="tower_activity" place="summit" host="zhangfei" gifts="honour" says="tower">
    <TowerActivityView />
  </ActivityPanel>
);
