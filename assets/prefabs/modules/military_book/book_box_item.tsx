import { Picture } from '@/engine';
import { BookBoxItemView } from '@/modules/military_book/BookBoxItemView';
import { CellSelection, ItemFrame } from '@/theme';

const SIZE = 120;

export default (
  <node name="book_box_item" size={[SIZE, SIZE]}>
    <BookBoxItemView />
    <ItemFrame size={SIZE} quality={5} />
    <node name="icon" size={[102, 102]}>
      <Picture sizing="custom" />
    </node>
    <CellSelection size={SIZE + 12} active={false} />
  </node>
);
