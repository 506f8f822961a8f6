import { Button } from '@/engine';
import { ChildTeacherToggle } from '@/modules/child/teacher/ChildTeacherToggle';
import { CellSelection, HeadFrame, Seal, Text } from '@/theme';

/** General in the list of possible teachers. */
export default (
  <node name="ChildTeacherToggle" size={[88, 112]}>
    <ChildTeacherToggle />
    <HeadFrame name="head" size={80} y={14} />
    <Text name="name" size={19} width={92} shrink y={-42} />
    <CellSelection size={80} active={false} y={14} />
    <Seal name="present" text="师" active={false} x={-28} y={42} />
    <Button />
  </node>
);
