/*
 * Builds a dialog with a scrolling list of the player's own records and a line of text below it.
 */
import { SelfBattleRecordView } from '@/modules/competition/SelfBattleRecordView';
import { DialogFrame, Dim, INK, Quiet, ScrollArea, Text } from '@/theme';
import item from './self_battle_record_item';

/**
 * The list ends at -2 - 228 = -230, which leaves the text at -256 its own strip above the frame's
 * bottom edge at -290.
 */
export default (
  <node name="competition_self_record_view" size="full">
    <SelfBattleRecordView _recordPfb={item} />
    <Dim />
    <DialogFrame
      name="board"
      size={[980, 580]}
      title="#competition.button.own#"
      close="close"
      onClose="onClose"
      fits="scroll"
    >
      <ScrollArea name="scroll" size={[924, 456]} y={-2} />
      <Quiet name="empty" text="#competition.own.empty#" scale={0.9} y={16} active={false} />
      <Text name="out" text="#competition.own.tips#" size={22} color={INK.loss} y={-256} />
    </DialogFrame>
  </node>
);
