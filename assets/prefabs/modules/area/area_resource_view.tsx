/*
 * Full-screen valley whose places are made from area_resource_item, given to AreaResourceView as a
 * prefab. The points node carries the valley's offset and stretch, which the item's own scale
 * cancels.
 */
import { onScreen } from '@/core/common/onScreen';
import { Layer } from '@/engine';
import { AreaResourceView } from '@/modules/area/AreaResourceView';
import { HarvestCart } from '@/modules/area/HarvestCart';
import { PageTurn } from '@/modules/area/PageTurn';
import { VALLEY } from '@/modules/area/valley';
import { Pic } from '@/theme/Pic';
import item from './area_resource_item';

/**
 * Prefix for the valley and cart pictures; the trailing slash is needed for joining.
 */
const SCENE = 'ui/scenes/area_resource/';

/** Valley at harvest time with fields and mines; each holder has workers there. */
export default (
  <node name="area_resource_view" size="full">
    <AreaResourceView _itemPrefab={item} />
    <Pic path={`${SCENE}valley`} size={[1600, 900]} />
    <Pic name="cart" path={`${SCENE}cart`} size={[120, 60]} active={false}>
      <HarvestCart />
    </Pic>
    <node name="points" {...onScreen(VALLEY.x, VALLEY.y)} scale={[VALLEY.across, VALLEY.up]} />
    <node name="signs">
      <Layer />
    </node>
    <PageTurn />
  </node>
);
