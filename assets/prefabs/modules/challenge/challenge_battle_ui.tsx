/*
 * Shows the battles in a scrolling dialog, or the note `empty`. The row goes to
 * `ChallengeBattleView` as `_rowPrefab`. The well leaves 12 at the sides and 10 above and below
 * the scroll area.
 */
import { ChallengeBattleView } from '@/modules/challenge/ChallengeBattleView';
import { DialogFrame, Dim, Quiet, ScrollArea, Well } from '@/theme';
import row from './challenge_battle_row';

export default (
  <node name="challenge_battle_ui" size="full">
    <ChallengeBattleView _rowPrefab={row} />
    <Dim />
    <DialogFrame
      name="container"
      size={[640, 520]}
      title="#cup.battles#"
      close="close"
      onClose="close"
    >
      <Well size={[584, 424]} y={-12} />
      <ScrollArea name="layout" size={[560, 404]} spacing={14} y={-12} />
      <Quiet name="empty" text="#cup.battles.empty#" scale={0.56} y={-12} />
    </DialogFrame>
  </node>
);
