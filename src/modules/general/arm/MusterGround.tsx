import { Picture } from '@/engine';

/** The open ground on which soldiers are drawn up, over the whole screen. */
export const MusterGround = () => (
  <node name="ground" size={[1600, 900]}>
    <Picture sizing="custom" path="ui/scenes/muster/ground" />
  </node>
);
