import { ChildStudyInfoPanel } from '@/modules/child/ChildStudyInfoPanel';
import { GrownBoard } from '@/modules/child/GrownBoard';

/** Panel with a child's state and the limits of the purple line. */
export default (
  <GrownBoard name="ChildStudyInfoPanel" height={404}>
    <ChildStudyInfoPanel />
  </GrownBoard>
);
