/*
 * Lays out one article of the altar's shop: a quality frame with icon and amount, a selection
 * mark, and the price on a plate below. The 84 icon leaves a rim of 5 inside the 94 frame, and a
 * click calls `_onClickItem`.
 */
import { Button, Sprite } from '@/engine';
import { SacrificeExchangeItem } from '@/modules/sacrifice/SacrificeExchangeItem';
import { CellSelection, Part, Plate, Text, Value } from '@/theme';

export default (
  <node name="SacrificeExchangeItem" size={[101, 146]}>
    <SacrificeExchangeItem />
    <Part part="ui/kit/cells/0" name="quality" size={[94, 94]} y={22} />
    <node name="icon" size={[84, 84]} y={22}>
      <Sprite sizing="custom" />
    </node>
    <Text name="value" size={20} outline={4} align="right" width={84} shrink x={42} y={-14} />
    <CellSelection name="check" size={94} y={22} />
    <Plate size={[96, 32]} y={-48} />
    <Value name="price" size={20} width={82} shrink y={-48} />
    <Button click="_onClickItem" />
  </node>
);
