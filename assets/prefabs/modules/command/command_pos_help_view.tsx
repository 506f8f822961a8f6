/*
 * A help dialog with an explanation, a captioned figure and a button to leave.
 */
import { CommandPosHelpPopView } from '@/modules/command/army/CommandPosHelpPopView';
import { DialogFrame, Dim, GreenButton, INK, Note, Rich, Text } from '@/theme';

/**
 * The caption ends at 12 and the figure starts at 22, so the gap between them stays 10 whatever
 * their lengths.
 */
export default (
  <node name="command_pos_help_view" size="full">
    <CommandPosHelpPopView />
    <Dim />
    <DialogFrame name="container" size={[560, 330]} title="#11015#" onClose="disposeSelf">
      <Rich text="#11016#" size={20} width={500} lineHeight={32} align="left" x={-250} y={46} />
      <Note text="#command.quarters#" size={21} align="right" x={12} y={-48} />
      <Text name="taken" size={24} color={INK.gold} align="left" x={22} y={-48} />
      <GreenButton name="sureBtn" text="#8#" y={-112} click="disposeSelf" />
    </DialogFrame>
  </node>
);
