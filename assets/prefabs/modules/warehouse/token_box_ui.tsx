import { Layout, Mask, ScrollView } from '@/engine';
import { TokenBoxView } from '@/modules/warehouse/TokenBoxView';
import item from './token_box_item_ui';

/** Two lines of cells, and as many more as the chest needs below. */
const SIZE = [640, 286] as const;

export default (
  <node name="token_box_ui" size={SIZE}>
    <TokenBoxView _preBoxItem={item} />
    <Mask />
    <ScrollView content="body" />
    <node name="body" size={[SIZE[0], 0]} anchor={[0.5, 1]} y={SIZE[1] / 2}>
      <Layout type="rows" fits spacingY={8} />
    </node>
  </node>
);
