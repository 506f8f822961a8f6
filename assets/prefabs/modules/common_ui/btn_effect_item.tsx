import { Pulse } from '@/theme';
import { Pic } from '@/theme/Pic';

/** The light behind the one sign that calls for the player. */
export default (
  <node name="btn_effect_item">
    <Pic path="ui/scenes/city-buttons/light" size={[84, 84]}>
      <Pulse />
    </Pic>
  </node>
);
