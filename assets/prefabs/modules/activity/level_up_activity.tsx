/*
 * Panel of the level-up activity; the view takes no prefab from here.
 */
import { ActivityPanel } from '@/modules/activity/com/ActivityPanel';
import { LevelUpActivityView } from '@/modules/activity/LevelUpActivityView';

export default (
  <ActivityPanel name="level_up_activity" place="tower" host="guanyu" gifts="honour" says="level">
    <LevelUpActivityView />
  </ActivityPanel>
);
