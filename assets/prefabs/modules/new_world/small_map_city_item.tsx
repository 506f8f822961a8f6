/*
 * Builds the small square sprite that stands for a city on the small map.
 */
import { Sprite } from '@/engine';
import { SmallMapCityItem } from '@/modules/new_world/map/SmallMapCityItem';

export default (
  <node name="small_map_city_item" size={[12.5, 12.5]}>
    <Sprite sizing="custom" />
    <SmallMapCityItem />
  </node>
);
