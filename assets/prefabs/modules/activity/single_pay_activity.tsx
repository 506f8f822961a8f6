/*
 * Panel of the single payment activity, with the same charge button in the same place as the
 * payment activity.
 */
import { ActivityPanel } from '@/modules/activity/com/ActivityPanel';
import { SinglePayActivityView } from '@/modules/activity/SinglePayActivityView';
import { RedButton } from '@/theme';

export default (
  <ActivityPanel name="single_pay_activity" place="vault" host="lusu" gifts="fortune" says="single">
    <SinglePayActivityView />
    <RedButton text="#activity.pay.go#" size={[142, 50]} x={290} y={134} click="onCharge" />
  </ActivityPanel>
);
