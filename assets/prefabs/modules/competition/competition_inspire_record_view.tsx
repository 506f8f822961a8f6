import { BlockInput } from '@/engine';
import { InspireRecordView } from '@/modules/competition/InspireRecordView';
import { DialogFrame, Dim, Note, ScrollArea } from '@/theme';
import item from './Inspire_record_item';

export default (
  <node name="competition_inspire_record_view" size="full">
    <InspireRecordView _recordPfb={item} />
    <BlockInput />
    <Dim />
    <DialogFrame
      name="board"
      size={[860, 520]}
      title="#competition.button.cheers#"
      close="close"
      onClose="onClose"
    >
      <ScrollArea name="scroll" size={[804, 430]} y={-14} />
      <Note
        name="empty"
        text="#competition.cheer.empty#"
        active={false}
        size={22}
        width={420}
        lineHeight={34}
      />
    </DialogFrame>
  </node>
);
