/*
 * Panel of the consumption activity, with the street as its scene; a chip in its notes holds the
 * rich text `consume_lb`, beside the view component.
 */
import { ConsumeActivityView } from '@/modules/activity/ConsumeActivityView';
import { ActivityPanel } from '@/modules/activity/com/ActivityPanel';
import { Part, Rich } from '@/theme';

export default (
  <ActivityPanel
    name="consume_activity"
    place="street"
    host="sunshangxiang"
    gifts="fortune"
    says="consume"
    notes={
      <Part part="ui/kit/chip" name="consume" size={[240, 34]} x={82} y={158}>
        <Rich name="consume_lb" />
      </Part>
    }
  >
    <ConsumeActivityView />
  </ActivityPanel>
);
