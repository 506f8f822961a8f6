/*
 * Reuses the row prefab from intensify_item, with RebuildItemList attached to the panel instead.
 */
import { ItemListPanel } from '@/modules/equipment/com/ItemListPanel';
import { RebuildItemList } from '@/modules/equipment/rebuild/RebuildItemList';
import row from './intensify_item';

export default (
  <ItemListPanel name="rebuild_item_list" row={row}>
    <RebuildItemList />
  </ItemListPanel>
);
