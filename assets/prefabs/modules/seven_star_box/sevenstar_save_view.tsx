import { BlockInput } from '@/engine';
import { SevenStarSaveUI } from '@/modules/seven_star_box/SevenStarSaveUI';
import { StarWindow } from '@/modules/seven_star_box/StarPanel';
import { DialogFrame, Dim, Quiet, ScrollArea } from '@/theme';
import item from './sevenstar_save_item';

export default (
  <node name="sevenstar_save_view" size="full">
    <SevenStarSaveUI _item={item} />
    <BlockInput />
    <Dim />
    <DialogFrame
      name="panel"
      size={[680, 500]}
      title="#sevenstar.record.title#"
      close="btnClose"
      onClose="disposeSelf"
    >
      <StarWindow name="sky" size={[610, 416]} y={-14} />
      <ScrollArea name="list" size={[584, 396]} spacing={4} y={-14} />
      <Quiet name="empty" text="#sevenstar.record.empty#" scale={0.64} y={-14} active={false} />
    </DialogFrame>
  </node>
);
