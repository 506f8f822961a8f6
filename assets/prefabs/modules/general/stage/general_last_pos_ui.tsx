/*
 * Shows a drum in a cell of stage position size.
 */
import { Picture } from '@/engine';

export default (
  <node name="general_last_pos_ui" size={[122, 196]}>
    <node size={[108, 119]} y={-24}>
      <Picture sizing="custom" path="ui/scenes/stage/drum" />
    </node>
  </node>
);
