import { ActivityPanel } from '@/modules/activity/com/ActivityPanel';
import { EpiphanyActivityView } from '@/modules/activity/EpiphanyActivityView';

export default (
  <ActivityPanel name="epiphany_activity" place="grove" host="zuoci" gifts="few" says="epiphany">
    <EpiphanyActivityView />
  </ActivityPanel>
);
