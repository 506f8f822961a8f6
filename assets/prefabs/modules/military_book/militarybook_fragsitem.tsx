/*
 * Lays out one selectable row with a picture, a name and a rich text line for a count, driven by
 * MilitaryBook_FragsItem.
 */
import { Picture, Toggle } from '@/engine';
import { MilitaryBook_FragsItem } from '@/modules/military_book/MilitaryBook_FragsItem';
import { ListRow, Rich, Text } from '@/theme';

/**
 * Toggle sits on the root, so it belongs to the whole row and not to a small box. It names no
 * handler, as the group on the list that holds the rows reports the change.
 */
export default (
  <node name="militarybook_fragsitem" size={[420, 96]}>
    <MilitaryBook_FragsItem />
    <ListRow size={[420, 96]} />
    <node name="icon" size={[80, 80]} x={-150}>
      <Picture sizing="custom" />
    </node>
    <Text name="name" size={22} align="left" x={-94} y={16} />
    <Rich name="havenum" align="left" x={-94} y={-18} />
    <Toggle />
  </node>
);
