/*
 * Dresses the shared House as a building on the map and adds a bobbing arrow 84 above its origin,
 * hidden at first.
 */
import { House } from '@/modules/area/House';
import { NewWorldBuildingItem } from '@/modules/new_world/city/NewWorldBuildingItem';
import { Part, Wave } from '@/theme';

export default (
  <House name="new_world_building_item" ring="eff" dome="defendIcon" plate="server_name_bg">
    <NewWorldBuildingItem />
    <Part part="ui/kit/triangle" name="arrow" scale={1.5} y={84} active={false}>
      <Wave of="y" by={5} every={1.2} />
    </Part>
  </House>
);
