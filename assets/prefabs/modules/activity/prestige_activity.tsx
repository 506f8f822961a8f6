/*
 * Panel of the prestige activity, set in the orchard; its view takes no prefab from here.
 */
import { ActivityPanel } from '@/modules/activity/com/ActivityPanel';
import { PrestigeActivityView } from '@/modules/activity/PrestigeActivityView';

export default (
  <ActivityPanel
    name="prestige_activity"
    place="orchard"
    host="caocao"
    gifts="honour"
    says="prestige"
  >
    <PrestigeActivityView />
  </ActivityPanel>
);
