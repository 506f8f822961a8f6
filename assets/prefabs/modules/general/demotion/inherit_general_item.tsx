/*
 * One list entry, whose root takes its size from the tile it shows.
 */
import { PersonTile, TILE } from '@/modules/general/com/PersonTile';
import { InheritGeneralItem } from '@/modules/general/demotion/InheritGeneralItem';

export default (
  <node name="inherit_general_item" size={TILE}>
    <InheritGeneralItem />
    <PersonTile />
  </node>
);
