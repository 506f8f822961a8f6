/*
 * A person tile driven by SoldierSkinBoxItemView, with its root sized by the tile's own TILE.
 */
import { SoldierSkinBoxItemView } from '@/modules/general/arm/SoldierSkinBoxItemView';
import { PersonTile, TILE } from '@/modules/general/com/PersonTile';

export default (
  <node name="skin_item_ui" size={TILE}>
    <SoldierSkinBoxItemView />
    <PersonTile />
  </node>
);
