/*
 * Lays a picture on the left half of a sheet of paper and two texts on the right half, all inside
 * one closable dialog.
 */
import { CommadSoldierDescHelpPopView } from '@/modules/command/army/CommadSoldierDescHelpPopView';
import { DialogFrame, Dim, ON_PAPER, Paper, Text } from '@/theme';
import { Pic } from '@/theme/Pic';

/**
 * Spread into both texts to give them one left edge: they run from x -84 to 326, inside the
 * paper's right edge at 364.
 */
const TEXT = { ...ON_PAPER, align: 'left', width: 410, x: -84 } as const;

export default (
  <node name="command_soldier_desc_help_view" size="full">
    <CommadSoldierDescHelpPopView />
    <Dim />
    <DialogFrame name="container" size={[780, 480]} onClose="disposeSelf">
      <Paper size={[728, 384]} y={-6} />
      <Pic name="captain" path="" size={[356, 369]} x={-176} y={-8} />
      <Text name="lb" size={22} lineHeight={32} {...TEXT} y={118} />
      <Text name="story" size={20} lineHeight={32} {...TEXT} y={-18} />
    </DialogFrame>
  </node>
);
