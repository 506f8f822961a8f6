/*
 * Panel of the extra drop activity; its view receives the item prefab for its rows.
 */
import { ActivityPanel } from '@/modules/activity/com/ActivityPanel';
import { ExtraDropActivityView } from '@/modules/activity/ExtraDropActivityView';
import item from './ex_drop_item';

export default (
  <ActivityPanel name="ex_drop_activity" place="muster" host="zhaoyun" gifts="honour" says="drop">
    <ExtraDropActivityView _itemPrefab={item} />
  </ActivityPanel>
);
