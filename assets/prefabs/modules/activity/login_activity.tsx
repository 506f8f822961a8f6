/*
 * Panel of the login activity, set among lanterns; its view takes no prefab.
 */
import { ActivityPanel } from '@/modules/activity/com/ActivityPanel';
import { LoginActivityView } from '@/modules/activity/LoginActivityView';

export default (
  <ActivityPanel name="login_activity" place="lanterns" host="xiaoqiao" gifts="feast" says="login">
    <LoginActivityView />
  </ActivityPanel>
);
