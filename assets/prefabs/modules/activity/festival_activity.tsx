/*
 * Panel of the festival activity; its view receives the prefab with the gifts and the draw button.
 */
import { ActivityPanel } from '@/modules/activity/com/ActivityPanel';
import { FestivalActivityView } from '@/modules/activity/FestivalActivityView';
import gifts from './festival_reward';

export default (
  <ActivityPanel name="festival_activity" place="fair" host="liuchan" gifts="feast" says="festival">
    <FestivalActivityView preFestivalReward={gifts} />
  </ActivityPanel>
);
