/*
 * Holds an empty body and a line of tips for CollectedGeneralBoxView, which gets the prefab of its
 * items.
 */
import { CollectedGeneralBoxView } from '@/modules/general/skin/CollectedGeneralBoxView';
import { INK, Rich } from '@/theme';
import item from './skin/collected_general_box_item';

export default (
  <node name="collected_general_view" size={[730, 230]}>
    <CollectedGeneralBoxView _itemPrefab={item} />
    <node name="body" />
    <Rich name="tips" size={20} color={INK.gold} />
  </node>
);
