/*
 * Puts the field's 3200 by 900 picture under a full-size root that carries EightTroopsMapView.
 */
import { Picture } from '@/engine';
import { EightTroopsMapView } from '@/modules/eight_troops/EightTroopsMapView';

export default (
  <node name="eight_troops_map_view" size="full">
    <EightTroopsMapView />
    <node name="bg" size={[3200, 900]}>
      <Picture sizing="custom" path="images/campaign/bazhentu" />
    </node>
  </node>
);
