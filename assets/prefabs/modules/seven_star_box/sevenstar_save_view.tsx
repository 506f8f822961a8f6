/*
 * Lays out the window with the player's records: a scrolling list over a cut-out of the night sky.
 * The notice for an empty list starts hidden.
 */
import { Mask } from '@/engine';
import { SevenStarSaveUI } from '@/modules/seven_star_box/SevenStarSaveUI';
import { STARS } from '@/modules/seven_star_box/StarPanel';
import { DialogFrame, Dim, Part, Quiet, ScrollArea } from '@/theme';
import { Pic } from '@/theme/Pic';
import item from './sevenstar_save_item';

/**
 * The mask cuts the large picture to 610 by 416, and the frame reaches 8 beyond it on each side to
 * cover the cut edge. Even with its offset, the picture still fills the cut-out.
 */
export default (
  <node name="sevenstar_save_view" size="full">
    <SevenStarSaveUI _item={item} />
    <Dim />
    <DialogFrame
      name="panel"
      size={[680, 500]}
      title="#sevenstar.record.title#"
      close="btnClose"
      onClose="disposeSelf"
    >
      <node name="sky" y={-14}>
        <node size={[610, 416]}>
          <Mask />
          <Pic path={`${STARS}night`} size={[1280, 720]} x={-150} y={60} />
        </node>
        <Part part="ui/kit/pictureFrame" size={[626, 432]} />
      </node>
      <ScrollArea name="list" size={[584, 396]} spacing={4} y={-14} />
      <Quiet name="empty" text="#sevenstar.record.empty#" scale={0.64} y={-14} active={false} />
    </DialogFrame>
  </node>
);
