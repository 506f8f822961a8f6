/*
 * Combines a House, told which ring, dome and plate to use, with the AreaBuildItem script.
 */
import { AreaBuildItem } from '@/modules/area/AreaBuildItem';
import { House } from '@/modules/area/House';

export default (
  <House name="AreaBuildingItem" ring="own" dome="dome" plate="plate">
    <AreaBuildItem />
  </House>
);
