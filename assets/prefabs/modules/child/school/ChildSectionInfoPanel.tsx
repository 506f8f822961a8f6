import { Learnt } from '@/modules/child/Learnt';
import { StageBoard } from '@/modules/child/StageBoard';
import { ChildSectionInfoPanel } from '@/modules/child/school/ChildSectionInfoPanel';
import { GoldButton, GreenButton } from '@/theme';

/** Progress of a child at school, with the button for its next step. */
export default (
  <StageBoard name="ChildSectionInfoPanel">
    <ChildSectionInfoPanel />
    <GreenButton
      name="btnCompare"
      text="#child.way.compare#"
      size={[84, 38]}
      click="onCompare"
      x={126}
    />
    <Learnt y={-180} />
    <GreenButton name="btnChooseHead" text="#child.way.head#" click="onHead" x={-90} y={-250} />
    <GoldButton name="confirm" size={[170, 58]} click="onConfirm" x={86} y={-250} />
  </StageBoard>
);
