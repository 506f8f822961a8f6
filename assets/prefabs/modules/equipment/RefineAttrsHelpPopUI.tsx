/*
 * Shows a help dialog with a note and four empty lines for attribute boxes. The box itself,
 * itemNode, starts inactive outside the dialog, and its label shrinks to fit 136 of its 148
 * pixels.
 */
import { Layout } from '@/engine';
import { RefineAttrsHelpPopView } from '@/modules/equipment/refine/RefineAttrsHelpPopView';
import { DialogFrame, Dim, Note, Text, Well } from '@/theme';

/**
 * Four lines of 50 with three gaps of 12 take 236 of the 250 available.
 */
const LINES = [0, 1, 2, 3];
/**
 * Four boxes of 148 with three gaps of 12 take 628, so a fifth would not fit on a line.
 */
const WIDTH = 640;

export default (
  <node name="RefineAttrsHelpPopUI" size="full">
    <RefineAttrsHelpPopView />
    <Dim />
    <Well name="itemNode" size={[148, 50]} active={false}>
      <Text name="lb" width={136} shrink />
    </Well>
    <DialogFrame
      name="container"
      size={[720, 420]}
      title="#11050#"
      close="backBtn"
      onClose="disposeSelf"
    >
      <Note text="#11046#" width={WIDTH} y={134} />
      <node name="lines" size={[WIDTH, 250]} y={-36}>
        <Layout type="vertical" spacing={12} />
        {LINES.map((line) => (
          <node name={`line${line}`} size={[WIDTH, 50]}>
            <Layout type="horizontal" spacing={12} />
          </node>
        ))}
      </node>
    </DialogFrame>
  </node>
);
