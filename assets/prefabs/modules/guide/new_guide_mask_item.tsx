/*
 * Holds just an input blocker; its size is not set here.
 */
import { BlockInput } from '@/engine';

export default (
  <node name="new_guide_mask_item">
    <BlockInput />
  </node>
);
