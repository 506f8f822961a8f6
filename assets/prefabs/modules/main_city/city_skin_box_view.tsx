/*
 * Lays out a scrolling grid of skin chests, with the cell prefab handed to CitySkinBoxView.
 */
import { CitySkinBoxView } from '@/modules/main_city/CitySkinBoxView';
import { ScrollArea } from '@/theme';
import item from './city_skin_box_item';

export default (
  <node name="city_skin_box_view" size={[668, 332]}>
    <CitySkinBoxView _itemPrefab={item} />
    <ScrollArea name="list" size={[668, 332]} layout="rows" spacing={12} />
  </node>
);
