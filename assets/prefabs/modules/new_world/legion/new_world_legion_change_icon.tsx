/*
 * Builds the dialog for choosing a legion icon from a scrolled grid whose cell is handed to
 * LegionChangeIconView. Close and cancel both run disposeSelf, and btn_change alone runs onChange.
 */
import { LegionChangeIconView } from '@/modules/new_world/legion/LegionChangeIconView';
import { DialogFrame, Dim, GoldButton, GreenButton, ScrollArea } from '@/theme';
import item from './legion_icon_item';

/**
 * Seven cells of 104 with gaps of 6 take 764 of the 776 width; an eighth would not fit.
 */
export default (
  <node name="new_world_legion_change_icon" size="full">
    <LegionChangeIconView _iconItem={item} />
    <Dim />
    <DialogFrame
      name="container"
      size={[820, 500]}
      title="#legion.icon.title#"
      close="backBtn"
      onClose="disposeSelf"
    >
      <node name="infoBox">
        <ScrollArea name="scroll_list" size={[776, 340]} layout="rows" spacing={6} y={34} />
      </node>
      <GreenButton
        name="btn_cancel"
        text="#9#"
        size={[180, 58]}
        click="disposeSelf"
        x={-110}
        y={-194}
      />
      <GoldButton name="btn_change" text="#8#" size={[180, 58]} click="onChange" x={110} y={-194} />
    </DialogFrame>
  </node>
);
