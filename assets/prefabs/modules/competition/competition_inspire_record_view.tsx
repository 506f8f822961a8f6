/*
 * Builds a dialog with a scrolling list of records made from the row prefab. The frame's "fits"
 * refers to the scroll area by name, so both strings must agree; the notice for an empty list
 * starts hidden.
 */
import { InspireRecordView } from '@/modules/competition/InspireRecordView';
import { DialogFrame, Dim, Quiet, ScrollArea } from '@/theme';
import item from './Inspire_record_item';

export default (
  <node name="competition_inspire_record_view" size="full">
    <InspireRecordView _recordPfb={item} />
    <Dim />
    <DialogFrame
      name="board"
      size={[860, 520]}
      title="#competition.button.cheers#"
      close="close"
      onClose="onClose"
      fits="scroll"
    >
      <ScrollArea name="scroll" size={[804, 430]} y={-14} />
      <Quiet name="empty" text="#competition.cheer.empty#" scale={0.78} y={6} active={false} />
    </DialogFrame>
  </node>
);
