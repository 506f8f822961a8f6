import { Layout } from '@/engine';
import { BookBoxView } from '@/modules/military_book/BookBoxView';
import { CountSteps } from '@/modules/warehouse/CountSteps';
import item from './book_box_item';

export default (
  <node name="book_box_view" size={[600, 230]}>
    <BookBoxView _itemPrefab={item} />
    <node name="list" size={[560, 132]} y={40}>
      <Layout type="horizontal" spacing={36} />
    </node>
    <CountSteps y={-78} />
  </node>
);
