/*
 * Lays out a horizontal list of box cells with a step counter below it, and hands the cell to
 * BookBoxView as a template.
 */
import { Layout } from '@/engine';
import { BookBoxView } from '@/modules/military_book/BookBoxView';
import { CountSteps } from '@/modules/warehouse/CountSteps';
import item from './book_box_item';

/**
 * The list is exactly three cells wide: 3 * 176 + 2 * 16 = 560. A wider cell or gap needs a wider
 * list.
 */
export default (
  <node name="book_box_view" size={[600, 244]}>
    <BookBoxView _itemPrefab={item} />
    <node name="list" size={[560, 156]} y={38}>
      <Layout type="horizontal" spacing={16} />
    </node>
    <CountSteps y={-88} />
  </node>
);
