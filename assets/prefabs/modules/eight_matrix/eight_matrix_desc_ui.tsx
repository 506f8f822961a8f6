/*
 * Shows the rules of the eight matrix on a help board, as one section of six texts.
 */
import { HelpBoard, HelpSection } from '@/core/common/HelpFrame';
import { EightMatrixDescUI } from '@/modules/eight_matrix/EightMatrixDescUI';
import { Dim } from '@/theme';

/**
 * Numbers of the texts, in reading order; 7625 becomes the key "#7625#".
 */
const RULES = [7625, 7626, 7627, 7628, 7629, 7630];

export default (
  <node name="eight_matrix_desc_ui" size="full">
    <EightMatrixDescUI />
    <Dim />
    <HelpBoard title="#eightMatrix.rules#" close="btnClose" onClose="disposeSelf">
      <HelpSection title="#7624#" texts={RULES.map((id) => `#${id}#`)} />
    </HelpBoard>
  </node>
);
