/*
 * Lays out one list row: an item cell at the left, name and level beside it, the wearer against
 * the right edge, and a button over the row that calls onTap.
 */
import { Button } from '@/engine';
import { EquipmentItem } from '@/modules/equipment/com/EquipmentItem';
import { ItemFrame, ListRow, Note, Part, Text, Value } from '@/theme';

/**
 * A readonly tuple, so each use spreads it into a fresh array.
 */
const SIZE = [252, 72] as const;

export default (
  <ListRow name="intensify_item" size={[...SIZE]}>
    <EquipmentItem />
    <Part part="ui/kit/listRowSelected" name="selected" size={[...SIZE]} active={false} />
    <ItemFrame name="cell" size={62} x={-89} />
    <Text name="name" align="left" width={170} shrink x={-50} y={14} />
    <Value name="level" size={18} align="left" x={-50} y={-15} />
    <Note name="wearer" size={18} align="right" x={114} y={-15} />
    <Button click="onTap" />
  </ListRow>
);
