/*
 * A sideways scrolling strip of horse cells, built from stable_sel_item.
 */
import { Layout } from '@/engine';
import { StableSelPanel } from '@/modules/stable/StableSelPanel';
import { ScrollArea } from '@/theme';
import item from './stable_sel_item';

/**
 * Seven cells of 74 with gaps of 5 take 548 of the 562.
 */
export default (
  <node name="stable_sel_panel">
    <StableSelPanel _itemPfb={item} />
    <ScrollArea size={[562, 90]} horizontal>
      <node name="layout" size={[0, 88]}>
        <Layout type="horizontal" fits spacing={5} padding={6} />
      </node>
    </ScrollArea>
  </node>
);
