/*
 * Shows a row of new function cards over a dimmed screen, in front of a glow, with a title above
 * and a closing hint below; NewFunctionView receives the card prefab.
 */
import { BlockInput, Layout, Picture } from '@/engine';
import { Glory } from '@/modules/general/insight/Glory';
import { NewFunctionView } from '@/modules/main_city/NewFunctionView';
import { Appear, Dim, Note, Part, Plate, Title } from '@/theme';
import item from './new_function_item';

/**
 * The list is 330 high like its cards and starts with width 0, which the layout fits: two cards of
 * 266 with a gap of 24 make 556.
 */
export default (
  <node name="new_function_view" size="full">
    <NewFunctionView _itemPrefab={item} />
    <BlockInput />
    <Dim name="bg" />
    <node name="panel">
      <Appear />
      <node size={[1000, 1000]} y={40} color={0xffd27a}>
        <Picture sizing="custom" path="ui/scenes/insight/glory" />
        <Glory />
      </node>
      <Part part="ui/kit/valueBand" size={[760, 116]} y={236} />
      <Title name="title" size={46} y={236} />
      <node name="list" size={[0, 330]} y={-14}>
        <Layout type="horizontal" fits spacing={24} />
      </node>
      <Plate size={[220, 40]} y={-226} />
      <Part part="ui/kit/toastBand" size={[420, 44]} y={-226} />
      <Note text="点击空白处关闭" size={20} y={-226} />
    </node>
  </node>
);
