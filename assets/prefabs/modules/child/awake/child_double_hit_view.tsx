import { ChildDoubleHitUI } from '@/modules/child/awake/ChildDoubleHitUI';
import { DialogFrame, Dim, ScrollArea } from '@/theme';
import row from './ChildDoubleHitRow';

/** List of the event chains that earn a reward. */
export default (
  <node name="child_double_hit_view" size="full">
    <ChildDoubleHitUI _rowPfb={row} />
    <Dim />
    <DialogFrame
      name="container"
      size={[720, 540]}
      title="#child.awake.hits#"
      close="close"
      onClose="disposeSelf"
    >
      <ScrollArea name="list" size={[660, 440]} spacing={6} y={-12} />
    </DialogFrame>
  </node>
);
