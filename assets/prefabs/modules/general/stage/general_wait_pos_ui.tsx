/*
 * Shows a position not yet open: a furled banner with a plate below whose text shrinks to fit.
 */
import { Picture } from '@/engine';
import { INK, Plate, Text } from '@/theme';

export default (
  <node name="general_wait_pos_ui" size={[122, 196]}>
    <node size={[60, 150]} y={14}>
      <Picture sizing="custom" path="ui/scenes/stage/furled" />
    </node>
    <Plate size={[104, 28]} y={-84} />
    <Text name="open_level" size={18} color={INK.sand} width={94} shrink y={-84} />
  </node>
);
