/*
 * Shows the rules of the mode as seven texts in one section of a help board. The board lies over a
 * dimmed screen and closes through onClose.
 */
import { HelpBoard, HelpSection } from '@/core/common/HelpFrame';
import { EightTroopsExplainView } from '@/modules/eight_troops/EightTroopsExplainView';
import { Dim } from '@/theme';

/**
 * Each number is added to 50131 to make a text key, so 1 gives #50132# and 7 gives #50138#. The
 * keys must stay consecutive.
 */
const RULES = [1, 2, 3, 4, 5, 6, 7];

export default (
  <node name="eight_troops_explain_view" size="full">
    <EightTroopsExplainView />
    <Dim />
    <HelpBoard title="#3947#" onClose="onClose">
      <HelpSection texts={RULES.map((rule) => `#${50131 + rule}#`)} />
    </HelpBoard>
  </node>
);
