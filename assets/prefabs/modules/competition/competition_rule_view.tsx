/*
 * Builds the rules window around an empty scroll area. The component receives three icon sources:
 * one picture path and two imported prefabs.
 */
import { RuleView } from '@/modules/competition/RuleView';
import { DialogFrame, Dim, Paper, ScrollArea } from '@/theme';
import phases from './rule_icon2';
import coins from './rule_icon3';

/**
 * Paper and scroll area share y -14, so the text keeps an even margin of 15 above and below.
 */
export default (
  <node name="competition_rule_view" size="full">
    <RuleView _icon1="ui/scenes/competition/rule" _icon2={phases} _icon3={coins} />
    <Dim />
    <DialogFrame
      name="board"
      size={[1180, 620]}
      title="#competition.button.rules#"
      close="close"
      onClose="onClose"
    >
      <Paper size={[1148, 560]} y={-14} />
      <ScrollArea name="scroll" size={[1132, 530]} spacing={10} y={-14} />
    </DialogFrame>
  </node>
);
