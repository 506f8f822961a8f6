/*
 * Lays out one cell of a row of boxes: a framed picture with its name beneath and a selection ring
 * that starts hidden. BookBoxItemView on the root drives it.
 */
import { Picture } from '@/engine';
import { BookBoxItemView } from '@/modules/military_book/BookBoxItemView';
import { CellSelection, ItemFrame, Text } from '@/theme';

/**
 * The ring is SIZE + 12 = 124 wide, so it shows 6 beyond the frame on each side.
 */
const SIZE = 112;
/**
 * Frame, icon and ring share this offset, which keeps them concentric and leaves room for the name
 * at -62.
 */
const UP = 18;

export default (
  <node name="book_box_item" size={[176, 156]}>
    <BookBoxItemView />
    <ItemFrame size={SIZE} quality={5} y={UP} />
    <node name="icon" size={[94, 94]} y={UP}>
      <Picture sizing="custom" />
    </node>
    <CellSelection size={SIZE + 12} active={false} y={UP} />
    <Text name="name" width={172} shrink y={-62} />
  </node>
);
