/*
 * One wish to choose: a paper lantern carrying an item's icon, count and name, the whole of which
 * is a button.
 */
import { Button, Sprite } from '@/engine';
import { LaternSelectItem } from '@/modules/lantern/LaternSelectItem';
import { ON_PAPER, Part, Text } from '@/theme';
import { Pic } from '@/theme/Pic';

/**
 * Wider than the item's 174, so neighbouring pictures overlap; the node's size, not this one, sets
 * the distance between items.
 */
const LANTERN = [378, 360] as const;
/**
 * The icon takes 0.88 of it, 79.2, which leaves a rim of 5.4.
 */
const CELL = 90;

export default (
  <node name="latern_select_item" size={[174, 290]}>
    <LaternSelectItem />
    <node name="lamp">
      <Pic name="paper" path="ui/scenes/lantern/blank/out" size={LANTERN} />
      <Pic name="border" path="ui/scenes/lantern/blank/lit" size={LANTERN} active={false} />
      <Part part="ui/kit/cells/1" name="quality" size={[CELL, CELL]} y={30} />
      <node name="item_icon" size={[CELL * 0.88, CELL * 0.88]} y={30}>
        <Sprite sizing="custom" />
      </node>
      <Text name="item_count" size={19} align="right" outline={4} x={38} y={0} />
      <Text name="item_name" size={24} {...ON_PAPER} width={140} shrink y={-42} />
    </node>
    <Button pressScale={1} />
  </node>
);
