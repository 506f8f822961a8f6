/*
 * Builds one block of the level preview list: a heading, an empty layout node and a set of hidden
 * dividers, with the text row prefab handed to OpenLevelFuncItem.
 */
import { OpenLevelFuncItem } from '@/modules/main_city/OpenLevelFuncItem';
import { Divider, INK, KitSprite, Part, Text } from '@/theme';
import txtItem from './open_level_txt_item';

/**
 * These numbers become the node names line_0 to line_6, so the list's length sets how many
 * dividers a block has.
 */
const LINES = [0, 1, 2, 3, 4, 5, 6];

export default (
  <node name="open_level_func_item" size={[540, 90]} anchor={[0.5, 1]}>
    <KitSprite part="ui/kit/well" />
    <OpenLevelFuncItem _txtItemPrefab={txtItem} />
    <Part part="ui/kit/heading" name="title_bg" size={[520, 32]} y={-22} />
    <Text name="title_name" size={22} color={INK.heading} align="left" x={-244} y={-22} />
    <node name="layout" />
    {LINES.map((line) => (
      <Divider name={`line_${line}`} width={480} active={false} />
    ))}
  </node>
);
