/*
 * Builds the rules dialog, a scroll area with a fixed heading text and a rich text below it that
 * gets no content here. The dialog's `fits` names the scroll area, so the two names must stay
 * equal.
 */
import { SacrificeDescUI } from '@/modules/sacrifice/SacrificeDescUI';
import { DialogFrame, Dim, INK, Rich, ScrollArea, Text } from '@/theme';

/**
 * Drives dialog, scroll area and texts together. At 800 the dialog is 870 wide and the texts 776,
 * and the rich text starts at 12 - 400 = -388, which leaves 12 on either side.
 */
const WIDTH = 800;

/** Rules on dark wood instead of paper, since thresholds and prizes have bright colours. */
export default (
  <node name="sacrifice_desc_view" size="full">
    <SacrificeDescUI />
    <Dim />
    <DialogFrame
      name="panel"
      size={[WIDTH + 70, 580]}
      title="#6700#"
      close="btnClose"
      onClose="onClose"
      y={-22}
      fits="scrollview"
    >
      <ScrollArea name="scrollview" size={[WIDTH, 484]} spacing={14} y={-12}>
        <Text
          name="desc"
          text="#7967#"
          size={22}
          color={INK.heading}
          width={WIDTH - 24}
          lineHeight={34}
        />
        <Rich
          name="desc2"
          size={21}
          align="left"
          width={WIDTH - 24}
          lineHeight={33}
          x={12 - WIDTH / 2}
        />
      </ScrollArea>
    </DialogFrame>
  </node>
);
