/*
 * Shows the stage's help board with a single section. Its eleven texts come from consecutive keys,
 * so a new line needs the next number as well as a greater length.
 */
import { HelpBoard, HelpSection } from '@/core/common/HelpFrame';
import { GeneralAppointStageExplainView } from '@/modules/general/stage/GeneralAppointStageExplainView';
import { Dim } from '@/theme';

/** The texts "#7435#" to "#7445#". */
const ROWS = Array.from({ length: 11 }, (_, row) => `#${7435 + row}#`);

export default (
  <node name="explain_ui" size="full">
    <GeneralAppointStageExplainView />
    <Dim />
    <HelpBoard name="bg" title="#7433#" list="body" close="close" onClose="disposeSelf">
      <HelpSection title="#7434#" texts={ROWS} />
    </HelpBoard>
  </node>
);
