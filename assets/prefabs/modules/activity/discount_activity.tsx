/*
 * Panel of the discount activity, whose view receives the bar prefab. The arrow at the lower edge
 * is turned by -90 degrees and names `_scrollToEnd`.
 */
import { ActivityPanel } from '@/modules/activity/com/ActivityPanel';
import { DiscountActivityView } from '@/modules/activity/DiscountActivityView';
import { ArrowButton } from '@/theme';
import bar from './discount_item';

export default (
  <ActivityPanel
    name="discount_activity"
    place="market"
    host="huangyueying"
    gifts="few"
    says="discount"
  >
    <DiscountActivityView _barPrefab={bar} />
    <ArrowButton name="arrow" angle={-90} x={-18} y={-330} click="_scrollToEnd" />
  </ActivityPanel>
);
