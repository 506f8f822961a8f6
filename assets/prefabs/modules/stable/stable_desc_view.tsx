/*
 * Sets up the help board of the stable, together with two inactive texts that lie outside the
 * board.
 */
import { HelpBoard, HelpText } from '@/core/common/HelpFrame';
import { StableDescUI } from '@/modules/stable/StableDescUI';
import { Dim } from '@/theme';

/**
 * Colours descLb2 only; descLb keeps the default colour of HelpText.
 */
const CINNABAR = 0x8d2419;

export default (
  <node name="stable_desc_view" size="full">
    <StableDescUI />
    <Dim />
    <HelpText name="descLb" active={false} />
    <node name="layout2" size={[700, 34]} active={false}>
      <HelpText name="descLb2" color={CINNABAR} />
    </node>
    <HelpBoard title="#horse.title#" list="scrollview" close="btnClose" />
  </node>
);
