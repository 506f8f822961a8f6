/*
 * Gives StoneBoxView its item prefab and an empty row to fill.
 */
import { Layout } from '@/engine';
import { StoneBoxView } from '@/modules/equipment/stones/StoneBoxView';
import item from './stone_box_item_ui';

/**
 * Three items of 180 with two gaps of 20 fill the list's 580.
 */
export default (
  <node name="stone_box_view" size={[620, 200]}>
    <StoneBoxView _itemPrefab={item} />
    <node name="list" size={[580, 190]}>
      <Layout type="horizontal" spacing={20} />
    </node>
  </node>
);
