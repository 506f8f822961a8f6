/*
 * Builds the small map, with the city prefab and four dot pictures for its component and a frame
 * drawn on top. At 300 by 180 it has a tenth of the size of the map in new_world_ui, and so the
 * same proportions.
 */
import { Picture } from '@/engine';
import { SmallMapView } from '@/modules/new_world/map/SmallMapView';
import { Pic } from '@/theme/Pic';
import city from './small_map_city_item';

/**
 * The dots are handed over by position, so keep this order.
 */
const HOLDERS = ['qun', 'shu', 'wu', 'wei'];

/** Small map in the bar at the upper right. */
export default (
  <node name="small_map_view" size={[300, 180]} scale={0.88}>
    <Picture sizing="custom" path="ui/scenes/new_world/small" />
    <SmallMapView
      _cityPrefab={city}
      _icons={HOLDERS.map((side) => `ui/scenes/marks/dot/${side}`)}
    />
    <Pic name="frame" path="ui/scenes/marks/frame" size={[200, 112]} />
  </node>
);
