/*
 * Panel of the payment activity; a note named `total` goes into the panel's notes, and the button
 * beside the view names `onCharge`.
 */
import { ActivityPanel } from '@/modules/activity/com/ActivityPanel';
import { PayActivityView } from '@/modules/activity/PayActivityView';
import { OfferNote, RedButton } from '@/theme';

export default (
  <ActivityPanel
    name="pay_activity"
    place="treasure"
    host="sunquan"
    gifts="fortune"
    says="pay"
    notes={<OfferNote name="total" width={240} x={82} y={158} />}
  >
    <PayActivityView />
    <RedButton text="#activity.pay.go#" size={[142, 50]} x={290} y={134} click="onCharge" />
  </ActivityPanel>
);
