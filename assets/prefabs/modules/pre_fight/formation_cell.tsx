import { Sprite } from '@/engine';
import { PLACE } from '@/modules/pre_fight/boardSeats';
import { FormationCell } from '@/modules/pre_fight/FormationCell';

/** The node is what a general is dropped on; its picture reaches further, as the seat lies askew. */
export default (
  <node name="formation_cell" size={[140, 92]}>
    <FormationCell _frames={['closed', 'open']} />
    <node name="cell_bg" size={[PLACE.width, PLACE.height]}>
      <Sprite sizing="custom" />
    </node>
  </node>
);
