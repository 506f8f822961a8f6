/*
 * An empty sprite on a node of 26 by 26.
 */
import { Sprite } from '@/engine';

export default (
  <node name="buff_mark" size={[26, 26]}>
    <Sprite sizing="custom" />
  </node>
);
