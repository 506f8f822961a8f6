import { Button } from '@/engine';
import { ChildChooseHeadItem } from '@/modules/child/teacher/ChildChooseHeadItem';
import { CellSelection, HeadFrame } from '@/theme';

/** Hero whose looks a child can choose. */
export default (
  <HeadFrame name="ChildChooseHeadItem" size={76}>
    <ChildChooseHeadItem />
    <CellSelection name="selIcon" size={76} active={false} />
    <Button />
  </HeadFrame>
);
