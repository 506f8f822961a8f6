import { ChildStudyInfoPanel } from '@/modules/child/ChildStudyInfoPanel';
import { GrownBoard } from '@/modules/child/GrownBoard';

/** A child beside what the purple line can make of it. */
export default (
  <GrownBoard name="ChildStudyInfoPanel" height={404}>
    <ChildStudyInfoPanel />
  </GrownBoard>
);
