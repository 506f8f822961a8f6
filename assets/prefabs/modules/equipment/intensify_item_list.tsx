/*
 * Puts the shared row prefab into a list panel and attaches IntensifyItemList to that panel.
 */
import { IntensifyItemList } from '@/modules/equipment/com/IntensifyItemList';
import { ItemListPanel } from '@/modules/equipment/com/ItemListPanel';
import row from './intensify_item';

export default (
  <ItemListPanel name="intensify_item_list" row={row}>
    <IntensifyItemList />
  </ItemListPanel>
);
