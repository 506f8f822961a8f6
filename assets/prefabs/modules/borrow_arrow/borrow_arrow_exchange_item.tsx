/*
 * A cell of goods: icon with an amount at the lower right and a number at the upper left, and the
 * price on a plate below. The toggle sits on the root, so the cell as a whole is what gets chosen.
 */
import { Sprite, Toggle } from '@/engine';
import { BorrowArrowExchangeItem } from '@/modules/borrow_arrow/BorrowArrowExchangeItem';
import { CellSelection, Part, Plate, Text, Value } from '@/theme';

export default (
  <node name="borrow_arrow_exchange_item" size={[101, 146]}>
    <BorrowArrowExchangeItem />
    <Part part="ui/kit/cellEmpty" name="bg" size={[94, 94]} y={22} />
    <node name="icon" size={[84, 84]} y={22}>
      <Sprite sizing="custom" />
    </node>
    <Text name="amount" size={20} outline={4} align="right" width={84} shrink x={42} y={-14} />
    <Text name="num" size={20} outline={4} align="left" width={84} shrink x={-42} y={58} />
    <CellSelection name="checkmark" size={94} y={22} />
    <Plate size={[96, 32]} y={-48} />
    <Value name="price" size={20} width={82} shrink y={-48} />
    <Toggle />
  </node>
);
