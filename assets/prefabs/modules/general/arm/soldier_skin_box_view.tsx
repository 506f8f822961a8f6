/*
 * A scrolling box of skin tiles, filled by SoldierSkinBoxView from the prefab it is given.
 */
import { SoldierSkinBoxView } from '@/modules/general/arm/SoldierSkinBoxView';
import { ScrollArea } from '@/theme';
import item from './skin_item_ui';

export default (
  <node name="soldier_skin_box_view" size={[640, 276]}>
    <SoldierSkinBoxView _itemPrefab={item} />
    <ScrollArea name="list" size={[640, 276]} layout="rows" spacing={12} />
  </node>
);
