import { Layout, Mask, type PrefabContent, ScrollView } from '@/engine';
import type { Place } from '@/theme/place';

/** The goods of a gift in a row, which scrolls when they are many. */
export const GiftStrip = ({ children, ...place }: Place & { children?: PrefabContent }) => (
  <node name="rewardScroll" size={[540, 104]} {...place}>
    <ScrollView horizontal vertical={false} />
    <node name="view" size="full">
      <Mask />
      <node name="content" size={[0, 104]}>
        <Layout type="horizontal" fits spacing={13} padding={8} />
      </node>
    </node>
    {children}
  </node>
);
