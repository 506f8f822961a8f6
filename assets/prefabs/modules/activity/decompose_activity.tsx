/*
 * Panel of the decompose activity; its view receives the item prefab from which its rows come.
 */
import { ActivityPanel } from '@/modules/activity/com/ActivityPanel';
import { DecomposeActivityView } from '@/modules/activity/DecomposeActivityView';
import item from './decompose_item';

export default (
  <ActivityPanel
    name="decompose_activity"
    place="insight"
    host="zhugeliang"
    gifts="few"
    says="anew"
  >
    <DecomposeActivityView _itemPrefab={item} />
  </ActivityPanel>
);
