import { Sprite } from '@/engine';
import { CellSelection, Part } from '@/theme';

const SIZE = 84;

/** Head under the finger on a screen with a `Dragging`. */
export const CarriedHead = () => (
  <Part part="ui/kit/cells/4" name="moveSp" size={[SIZE, SIZE]} z={1} active={false}>
    <node name="sp" size={[74, 74]}>
      <Sprite sizing="custom" />
    </node>
    <CellSelection size={SIZE} />
  </Part>
);
